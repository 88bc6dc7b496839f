import {
  ChangeDetectionStrategy,
  Component,
  ContentChild,
  Directive,
  EventEmitter,
  inject,
  Input,
  Output,
  TemplateRef,
  ViewEncapsulation,
} from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import { ActivatedRoute, Router } from '@angular/router';

/** Right-hand icons that take the row's tap themselves, in place of its texts. */
export const CLICKABLE_ICONS = ['keyboard_arrow_right'];

/** Marks the template that a row shows in its last line. */
@Directive({ selector: '[appSubTextContent]', standalone: false })
export class SubTextContentDirective {
  readonly templateRef = inject<TemplateRef<unknown>>(TemplateRef);
}

/** The list row of nearly every screen: an avatar or a check button, up to three lines, an icon. */
@Component({
  selector: 'app-multiline-button',
  standalone: false,
  templateUrl: './multiline-button.component.html',
  styleUrl: './multiline-button.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MultilineButtonComponent {
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);

  @Input() id?: string;
  @Input() mainText?: string;
  /** Breaks a long first line instead of cutting it off. */
  @Input() wrap?: boolean;
  @Input() midText?: string;
  @Input() subText?: string;
  /** Shows the row's sub-text template where there is no `subText`. */
  @Input() subTextContent?: unknown;
  /** Relative to the screen's route, unless it begins with "/". */
  @Input() link = '';
  /** The state of the navigation that the link starts. */
  @Input() linkState?: object;
  @Input() addTopBorder?: boolean;
  @Input() returnOnClickedEvent?: boolean;
  /** Tells screen readers that the row is the chosen one of several. */
  @Input() current?: boolean;
  @Input() iconCollection = 'legacy_kvrui';
  @Input() iconName = 'keyboard_arrow_right';
  @Input() iconColor = 'var(--primary-variant)';
  @Input() avatarTitle?: string;
  @Input() avatarUrl?: string | SafeUrl | null;
  @Input() checkable?: boolean;
  @Input({ transform: (checked: unknown) => !!checked }) checked = false;

  // Names of custom properties, such as "--surface".
  @Input() backgroundColor?: string;
  @Input() mainTextColor?: string;
  @Input() subTextColor?: string;

  /** Emits the row's id, or its main text if it has none. */
  @Output() readonly buttonClicked = new EventEmitter<string | undefined>();
  /** Emits the state before the tap. */
  @Output() readonly buttonChecked = new EventEmitter<boolean>();

  @ContentChild(SubTextContentDirective) protected readonly subTextTemplate?: SubTextContentDirective;

  get buttonBackgroundColor(): string {
    return this.backgroundColor ? `var(${this.backgroundColor})` : '#fff';
  }

  get buttonMainTextColor(): string {
    return `var(${this.mainTextColor || '--on-surface'})`;
  }

  get buttonSubTextColor(): string {
    return `var(${this.subTextColor || '--helper-text'})`;
  }

  /** Which part of the row a tap activates, if any. */
  protected get activePart(): 'icon' | 'texts' | undefined {
    if (!this.link && !this.returnOnClickedEvent) return undefined;
    return CLICKABLE_ICONS.includes(this.iconName) ? 'icon' : 'texts';
  }

  protected get activeRole(): string {
    return this.link ? 'link' : 'button';
  }

  checkButtonHandler(): void {
    if (!this.checkable) return;
    this.checked = !this.checked;
    this.buttonChecked.emit(!this.checked);
  }

  onButtonHeadersClickHandler(): void {
    if (this.activePart === 'texts') this.activate();
  }

  onIconClickHandler(): void {
    if (this.activePart === 'icon') this.activate();
  }

  protected press(event: Event): void {
    event.preventDefault();
    (event.target as HTMLElement).click();
  }

  private activate(): void {
    if (this.link) void this.router.navigate(this.link.split('/'), { relativeTo: this.route, state: this.linkState });
    if (this.returnOnClickedEvent) this.buttonClicked.emit(this.id || this.mainText);
  }
}
