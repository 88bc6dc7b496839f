import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewEncapsulation,
} from '@angular/core';
import { KvrConfigService } from '../foundation';

/** A rounded label, with a flag and a way to dismiss it if asked for. */
@Component({
  selector: 'ostrel-chip',
  standalone: false,
  template: `
    <div
      class="kvr-c-chip"
      [class]="classes"
      [class.kvr-t-chip--dark]="isDark"
      [class.kvr-c-chip--disabled]="isDisabled"
      [class.kvr-c-chip--avatar]="hasAvatar"
      [class.kvr-c-chip--removable]="isRemovable"
    >
      @if (flag) {
        <div class="kvr-c-chip__flag"><img [src]="flagUrl" [alt]="flag" /></div>
      }
      <ng-content />
      @if (isRemovable) {
        <a class="kvr-c-chip__dismiss" uiPressable (click)="onDismiss()"><ostrel-icon icon="close" size="xs" /></a>
      }
    </div>
  `,
  styleUrl: './chip.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrChipComponent {
  private readonly config = inject(KvrConfigService);

  @Input({ transform: (size: string | null | undefined) => size ?? 'md' }) size = 'md';
  /** Without one, the chip is a quiet grey. */
  @Input({ transform: (theme: string | null | undefined) => theme ?? 'default' }) theme = 'default';
  /** Changes the look only. */
  @Input({ transform: booleanAttribute }) isDisabled = false;
  @Input() isRemovable = true;
  /** The content begins with an avatar. */
  @Input() hasAvatar = false;
  @Input() isDark = false;
  @Input() customClass = '';
  /** Two-letter code of the country whose flag stands first. */
  @Input() flag?: string;

  @Output() readonly onDismissClick = new EventEmitter<boolean>();

  onDismiss(): void {
    this.onDismissClick.emit(true);
  }

  protected get classes(): string {
    return `kvr-c-chip--${this.size} kvr-t-chip--${this.theme} ${this.customClass}`;
  }

  protected get flagUrl(): string {
    return `${this.config.assetUrl}svg/flags/${this.flag?.toLowerCase()}.svg`;
  }
}
