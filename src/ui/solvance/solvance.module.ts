import { type ModuleWithProviders, NgModule } from '@angular/core';
import { SolvanceButtonModule } from './button';
import { SolvanceCheckboxModule } from './checkbox';
import { SolvanceFormFieldModule } from './form-field';
import { SolvanceIconModule } from './icon';
import { SolvanceInputModule } from './input';
import { SolvanceRadioModule } from './radio';
import { SolvanceSlideToggleModule } from './slide-toggle';
import { SolvanceClickService, SolvanceResizeService, SolvanceStylingModule, SolvanceTouchService } from './styling';
import { SolvanceThemeModule, SolvanceThemeService } from './theme';

/** The whole design system, one small module a line. A screen that must load fast imports just the ones it draws. */
@NgModule({
  exports: [
    SolvanceButtonModule,
    SolvanceCheckboxModule,
    SolvanceFormFieldModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceRadioModule,
    SolvanceSlideToggleModule,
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
