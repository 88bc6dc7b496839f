import { inject, NgModule } from '@angular/core';
import { SolvanceSpacingStyleService } from './spacing-style.service';
import { SolvanceTypographyStyleService } from './typography-style.service';

/** Writes the spacing and type classes before any screen is drawn. It suffices at the root of an app whose screens bring the components. */
@NgModule()
export class SolvanceGlobalStylesModule {
  constructor() {
    inject(SolvanceSpacingStyleService);
    inject(SolvanceTypographyStyleService);
  }
}
