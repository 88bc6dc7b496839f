import { DOCUMENT, inject, Injectable, NgModule } from '@angular/core';
import { SolvanceThemeService } from '~/ui/solvance';
import { ConfigurationFeatures, ConfigurationTypes } from '../configurations/configuration.model';
import { definedConfig } from '../configurations/configuration.operators';
import { VariationsModule } from '../variations/variations.module';
import { VariationsService } from '../variations/variations.service';

/** Colours by design token, such as "--primary". */
export type ColorsConfiguration = { values: { name: string; value: string }[][] }[];

/** Applies the company's colours on top of the theme. */
@Injectable({ providedIn: 'root' })
export class ThemeService {
  private readonly theme = inject(SolvanceThemeService);
  private readonly body = inject(DOCUMENT).body;
  /** The tokens that the company has coloured. */
  private colored: string[] = [];

  private readonly configuration$ = inject(VariationsService).configuration$<ColorsConfiguration>({
    feature: ConfigurationFeatures.Default,
    type: ConfigurationTypes.Colors,
  });
  readonly theme$ = this.configuration$.pipe(definedConfig());

  constructor() {
    // A state that has not changed is applied, too: activating the theme may have overwritten the company's colours meanwhile.
    this.configuration$.subscribe(({ config }) => this.applyTheme(config ?? []));
  }

  /** Sets the company's colours. Tokens that only an earlier company has coloured get back the theme's own colour. */
  applyTheme(colors: ColorsConfiguration): void {
    const entries = colors.flatMap(({ values }) => values.flat()).filter(({ name, value }) => name && value);
    const own = this.theme.flattenObject(this.theme.getActiveTheme()?.colorProps ?? {});
    const before = this.colored.map(name => [name, own[name]]);
    this.colored = entries.map(({ name }) => name);
    this.theme.setProps(this.body, Object.fromEntries([...before, ...entries.map(({ name, value }) => [name, value])]));
  }
}

/** Applies the company's colours from the start. */
@NgModule({ imports: [VariationsModule] })
export class ThemeModule {
  constructor() {
    inject(ThemeService);
  }
}
