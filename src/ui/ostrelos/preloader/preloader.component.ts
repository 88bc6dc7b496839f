import { ChangeDetectionStrategy, ChangeDetectorRef, Component, inject, Input, ViewEncapsulation } from '@angular/core';

/** Lays a dark layer with a spinner and some words over its content, or over the whole page, while something loads. */
@Component({
  selector: 'ostrel-preloader',
  standalone: false,
  templateUrl: './preloader.component.html',
  styleUrl: './preloader.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrPreloaderComponent {
  private readonly changes = inject(ChangeDetectorRef);

  @Input() loading = true;
  @Input() fullPageLoader = false;
  @Input() loadingTitle?: string;
  @Input() loadingMessage?: string;
  @Input() loadingProgress?: string;
  @Input() loadingMessagePosition: 'center' | 'top' | 'bottom' | 'left' | 'right' = 'center';
  /** Black text, for a light layer. */
  @Input() loadingMessageLightThemeText = false;
  @Input() preloaderOverlayBg = '';
  @Input() showLoadingIcon = true;
  @Input() loadingIcon = 'spinner8';
  @Input() loadingIconSize = 'xxlg';
  @Input() loadingIconTheme = 'primary';
  @Input() loadingIconAltText = 'Loading…';

  load(): void {
    this.loading = true;
    this.changes.markForCheck();
  }

  loaded(): void {
    this.loading = false;
    this.changes.markForCheck();
  }
}
