/*
 * Bundles the component modules, so that a single import makes all of their components and
 * directives available in templates. Importing the module also creates
 * `SolvanceGlobalStylesModule`, whose constructor has the spacing and type classes written. The
 * module comes in two forms: the root of an app takes `forRoot()`, which adds the shared services,
 * and other modules import the plain class. Providers that come along with the exported modules,
 * such as the date adapter, are created anew for a lazy module, while the services of `forRoot`
 * are found in the root injector.
 */
import { type ModuleWithProviders, NgModule } from '@angular/core';
import { SolvanceAccordionModule } from './accordion';
import { SolvanceBadgeModule } from './badge';
import { SolvanceBreadcrumbModule } from './breadcrumb';
import { SolvanceButtonModule } from './button';
import { SolvanceCalendarModule } from './calendar';
import { SolvanceCardModule } from './card';
import { SolvanceCheckboxModule } from './checkbox';
import { SolvanceChipModule } from './chip';
import { SolvanceDatepickerModule } from './datepicker';
import { SolvanceFooterModule } from './footer';
import { SolvanceFormFieldModule } from './form-field';
import { SolvanceHeaderModule } from './header';
import { SolvanceHeroModule } from './hero';
import { SolvanceIconModule } from './icon';
import { SolvanceInputModule } from './input';
import { SolvanceMainModule } from './main';
import { SolvanceMenuModule } from './menu';
import { SolvanceModalModule, SolvanceModalService, SolvanceOverlayService } from './modal';
import { SolvancePageTitleModule } from './page-title';
import { SolvancePaginationModule } from './pagination';
import { SolvanceRadioModule } from './radio';
import { SolvanceSectionModule } from './section';
import { SolvanceSelectModule } from './select';
import { SolvanceShapeModule } from './shape';
import { SolvanceSlideToggleModule } from './slide-toggle';
import { SolvanceSliderModule } from './slider';
import {
  SolvanceClickService,
  SolvanceGlobalStylesModule,
  SolvanceResizeService,
  SolvanceStylingModule,
  SolvanceTouchService,
} from './styling';
import { SolvanceTableModule } from './table';
import { SolvanceTabsModule } from './tabs';
import { SolvanceThemeModule, SolvanceThemeService } from './theme';
import { SolvanceTooltipModule } from './tooltip';

/** The whole design system, one small module a line. A screen that must load fast imports just the ones it draws. */
@NgModule({
  imports: [SolvanceGlobalStylesModule],
  exports: [
    SolvanceAccordionModule,
    SolvanceBadgeModule,
    SolvanceBreadcrumbModule,
    SolvanceButtonModule,
    SolvanceCalendarModule,
    SolvanceCardModule,
    SolvanceCheckboxModule,
    SolvanceChipModule,
    SolvanceDatepickerModule,
    SolvanceFooterModule,
    SolvanceFormFieldModule,
    SolvanceHeaderModule,
    SolvanceHeroModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceMainModule,
    SolvanceMenuModule,
    SolvanceModalModule,
    SolvancePageTitleModule,
    SolvancePaginationModule,
    SolvanceRadioModule,
    SolvanceSectionModule,
    SolvanceSelectModule,
    SolvanceShapeModule,
    SolvanceSlideToggleModule,
    SolvanceSliderModule,
    SolvanceStylingModule,
    SolvanceTableModule,
    SolvanceTabsModule,
    SolvanceThemeModule,
    SolvanceTooltipModule,
  ],
})
export class SolvanceModule {
  /**
   * To be called at the root only. An injector holds one instance for each token, so calling it
   * twice there still gives one set of services. A lazy module that called it would get a second
   * set in its own injector, and its theme, overlays and window events would no longer be shared
   * with the rest of the app.
   */
  static forRoot(): ModuleWithProviders<SolvanceModule> {
    return {
      ngModule: SolvanceModule,
      providers: [
        SolvanceThemeService,
        SolvanceResizeService,
        SolvanceClickService,
        SolvanceTouchService,
        SolvanceOverlayService,
        SolvanceModalService,
      ],
    };
  }
}
