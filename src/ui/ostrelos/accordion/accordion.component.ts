import {
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ContentChild,
  type ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnDestroy,
  Output,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { slideHeight } from '~/ui/core';
import { KvrAccordionClickService } from '../foundation';
import { KvrAccordionCloseDirective, KvrAccordionStaticDirective } from './accordion-parts.directive';

/** A header over a body that opens and closes. Of all accordions on the page with the same `group`, one is open at a time. */
@Component({
  selector: 'ostrel-accordion',
  standalone: false,
  templateUrl: './accordion.component.html',
  styleUrl: './accordion.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrAccordionComponent implements OnDestroy {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly clicks = inject<KvrAccordionClickService<KvrAccordionComponent>>(KvrAccordionClickService);
  private readonly subscription = this.clicks.subscribe(clicked => {
    if (clicked === this) this.toggleExpand();
    else if (this.group && this.group === clicked.group) this.expanded = false;
  });

  /** A click only emits `onOpen` or `onClose`, and the owner sets `expanded`. */
  @Input({ transform: booleanAttribute }) hookMode = false;
  @Input({ transform: booleanAttribute }) border = true;
  @Input({ transform: booleanAttribute }) expandedBorder = true;
  @Input() expandedHeaderBg = '';
  @Input({ transform: booleanAttribute }) accordionHeaderBorder = false;
  @Input({ transform: booleanAttribute }) showIcon = true;
  @Input({ transform: booleanAttribute }) noHeaderPadding = false;
  @Input({ transform: booleanAttribute }) noContentPadding = false;
  /** The whole header toggles, not just its icon. */
  @Input({ transform: booleanAttribute }) headerToggle = true;
  @Input() arrowIconSize = '';
  @Input() arrowIconTheme = '';
  @Input({ transform: booleanAttribute }) arrowIconRight = true;
  @Input({ transform: booleanAttribute }) isCondensed = false;
  @Input({ transform: booleanAttribute }) headerHover = true;
  @Input() group = '';
  /** The background theme colours the header alone. */
  @Input({ transform: booleanAttribute }) separateContent = false;
  @Input({ transform: booleanAttribute }) disabled = false;
  @Input() theme?: string;
  @Input() bgTheme?: string;
  @Input() contentBg?: string;

  @Output() readonly onOpen = new EventEmitter<true>();
  @Output() readonly onClose = new EventEmitter<true>();

  @ContentChild(KvrAccordionStaticDirective, { static: true }) protected readonly header?: KvrAccordionStaticDirective;
  @ContentChild(KvrAccordionCloseDirective) protected readonly customIcon?: KvrAccordionCloseDirective;
  // Undefined until the first rendering, so that an accordion that starts open is not animated.
  @ViewChild('collapsible') private readonly collapsible?: ElementRef<HTMLElement>;

  private isExpanded = false;

  @Input({ transform: booleanAttribute })
  get expanded(): boolean {
    return this.isExpanded;
  }
  set expanded(expanded: boolean) {
    const changed = expanded !== this.isExpanded;
    this.isExpanded = expanded;
    this.changes.markForCheck();
    if (!this.collapsible) return;
    if (changed) slideHeight(this.collapsible.nativeElement, expanded, { duration: 100, easing: 'ease-in-out' });
    this.changes.detectChanges();
  }

  ngOnDestroy(): void {
    this.subscription.unsubscribe();
  }

  handleClick(event?: Event): void {
    event?.stopPropagation();
    if (!this.disabled) this.clicks.next(this);
  }

  toggleExpand(): void {
    if (!this.hookMode) this.expanded = !this.expanded;
    (this.hookMode === this.expanded ? this.onClose : this.onOpen).emit(true);
  }

  protected get themeClasses(): string[] {
    const { theme, bgTheme, expandedHeaderBg } = this;
    return [
      theme && `kvr-t-accordion--${theme}`,
      bgTheme && `kvr-t-accordion--bg--${bgTheme}`,
      expandedHeaderBg && `kvr-t-accordion--expanded-header-bg--${expandedHeaderBg}`,
    ].filter(name => !!name) as string[];
  }

  /** Without an arrow button, the header itself takes the focus and the keys. */
  protected get isHeaderButton(): boolean {
    return this.headerToggle && !this.showIcon;
  }

  /** Ignores keys pressed in a link or field inside the header. */
  protected press(event: Event): void {
    if (!this.isHeaderButton || event.target !== event.currentTarget) return;
    event.preventDefault();
    this.handleClick(event);
  }
}
