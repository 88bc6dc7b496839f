import { type ModuleWithProviders, NgModule } from '@angular/core';
import { SolvanceButtonModule } from './button';
import { SolvanceFormFieldModule } from './form-field';
import { SolvanceIconModule } from './icon';
import { SolvanceInputModule } from './input';
import { SolvanceClickService, SolvanceResizeService, SolvanceStylingModule, SolvanceTouchService } from './styling';
import { SolvanceThemeModule, SolvanceThemeService } from './theme';

/** The whole design system, one small module a line. A screen that must load fast imports just the ones it draws. */
@NgModule({
  exports: [
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    SolvanceThemeModule,
  ],
})
export class SolvanceModule {
  static forRoot(): ModuleWithProviders<SolvanceModule> {
    return {
      ngModule: SolvanceModule,
      providers: [SolvanceThemeService, SolvanceResizeService, SolvanceClickService, SolvanceTouchService],
    };
  }
}
