import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SolvanceThemeService } from 'ostrelos-ui-components/experimental-solvance';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';

/** For panels that offer the sizes and colours of the theme: CSS values by their custom properties, as `--small-5`. */
@Component({ template: '', standalone: false, changeDetection: ChangeDetectionStrategy.OnPush })
export class ThemedConfiguratorComponent<Config extends object> extends ConfiguratorBaseComponent<Config> {
  private readonly themes = inject(SolvanceThemeService);

  get sizingProps(): Record<string, string> {
    return this.themes.getActiveTheme()?.sizingProps ?? {};
  }

  get colorProps(): Record<string, string> {
    return this.themes.getActiveTheme()?.colorProps ?? {};
  }
}
