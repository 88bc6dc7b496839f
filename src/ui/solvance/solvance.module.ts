import { type ModuleWithProviders, NgModule, inject } from '@angular/core';
import { SolvanceButtonModule } from './button';
import { SolvanceCheckboxModule } from './checkbox';
import { SolvanceFormFieldModule } from './form-field';
import { SolvanceIconModule } from './icon';
import { SolvanceInputModule } from './input';
import { SolvanceSlideToggleModule } from './slide-toggle';
import {
  SolvanceClickService,
  SolvanceResizeService,
  SolvanceSpacingStyleService,
  SolvanceStylingModule,
  SolvanceTouchService,
  SolvanceTypographyStyleService,
} from './styling';
import { SolvanceThemeModule, SolvanceThemeService } from './theme';

/** The whole design system, one small module a line. A screen that must load fast imports just the ones it draws. */
@NgModule({
  exports: [
    SolvanceButtonModule,
    SolvanceCheckboxModule,
    SolvanceFormFieldModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceSlideToggleModule,
    SolvanceStylingModule,
    SolvanceThemeModule,
  ],
})
export class SolvanceModule {
  constructor() {
    // Created once for the app, they write the spacing and type classes before any screen is drawn.
    inject(SolvanceSpacingStyleService);
    inject(SolvanceTypographyStyleService);
  }

  static forRoot(): ModuleWithProviders<SolvanceModule> {
    return {
      ngModule: SolvanceModule,
      providers: [SolvanceThemeService, SolvanceResizeService, SolvanceClickService, SolvanceTouchService],
    };
  }
}
