import { ChangeDetectionStrategy, Component, inject, type OnDestroy } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { MediaQueryWatcherService } from '../shared/media-query-watcher.service';
import { getBorderStyles, getSpacingStyles, type SpacingStyleConfig, type StyleMap } from '../shared/styles';

type Side = 'Top' | 'Right' | 'Bottom' | 'Left';

/** The widths of the borders, set separately for phones and for wider screens. */
export type HeaderConfig = SpacingStyleConfig & Partial<Record<`border${Side}Width${'Desktop' | 'Mobile'}`, string>>;

/** A band in the theme's colour, which frames other blocks. */
@Component({
  template: '<div [style]="styles"><quarl-slot name="spacer" /></div>',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderWidgetComponent extends WidgetBaseComponent<HeaderConfig> implements OnDestroy {
  override readonly __slottable = true;
  override readonly __databound = true;

  private readonly _mediaQueryWatcher = inject(MediaQueryWatcherService);

  constructor() {
    super();
    this._mediaQueryWatcher.connect(this, () => this.changeDetector.detectChanges());
  }

  get styles(): StyleMap {
    const device = this._mediaQueryWatcher.mobileQuery.matches ? 'Mobile' : 'Desktop';
    const width = (side: Side): string | undefined => this.config[`border${side}Width${device}`];
    return {
      color: 'var(--on-primary-surface)',
      backgroundColor: 'var(--primary-surface)',
      ...getBorderStyles(width('Top'), width('Right'), width('Bottom'), width('Left')),
      ...getSpacingStyles(this.config),
    };
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this._mediaQueryWatcher.disconnect(this);
  }
}
