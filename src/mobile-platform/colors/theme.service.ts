import { DOCUMENT, inject, Injectable, NgModule } from '@angular/core';
import { SolvanceThemeService } from '~/ui/solvance';
import { ConfigurationFeatures, ConfigurationTypes } from '../configurations/configuration.model';
import { definedConfig } from '../configurations/configuration.operators';
import { VariationsModule } from '../variations/variations.module';
import { VariationsService } from '../variations/variations.service';

/** Colours by design token, such as "--primary". */
export type ColorsConfiguration = { values: { name: string; value: string }[][] }[];

/** Lays the company's colours over the theme. */
@Injectable({ providedIn: 'root' })
export class ThemeService {
  private readonly theme = inject(SolvanceThemeService);
  private readonly body = inject(DOCUMENT).body;

  /** Every state with colours counts, also an unchanged one: the theme may have been activated over them meanwhile. */
  readonly theme$ = inject(VariationsService)
    .configuration$<ColorsConfiguration>({ feature: ConfigurationFeatures.Default, type: ConfigurationTypes.Colors })
    .pipe(definedConfig());

  constructor() {
    this.theme$.subscribe(colors => this.applyTheme(colors));
  }

  applyTheme(colors: ColorsConfiguration): void {
    const entries = colors.flatMap(({ values }) => values.flat()).filter(({ name, value }) => name && value);
    this.theme.setProps(this.body, Object.fromEntries(entries.map(({ name, value }) => [name, value])));
  }
}

/** Applies the company's colours from the start. */
@NgModule({ imports: [VariationsModule] })
export class ThemeModule {
  constructor() {
    inject(ThemeService);
  }
}
