import { type ModuleWithProviders, NgModule } from '@angular/core';
import { KvrAccordionModule } from './accordion';
import { KvrAlertModule } from './alert';
import { KvrAppBarModule } from './app-bar';
import { KvrAsideModule } from './aside';
import { KvrAutocompleteModule } from './autocomplete';
import { KvrAvatarModule } from './avatar';
import { KvrBackToTopModule } from './back-to-top';
import { KvrBadgeModule } from './badge';
import { KvrBreadcrumbModule, KvrBreadcrumbService } from './breadcrumb';
import { KvrButtonModule } from './button';
import { KvrCalendarModule } from './calendar';
import { KvrCardModule } from './card';
import { KvrCarouselModule } from './carousel';
import { KvrChipManagerModule, KvrChipModule } from './chip';
import { KvrCountrySelectModule } from './country-select';
import { KvrDataTableModule } from './data-table';
import { KvrDatepickerModule } from './datepicker';
import { KvrDrawerModule } from './drawer';
import { KvrDropdownModule } from './dropdown';
import { KvrEffectsModule } from './effects';
import { KvrFileDropzoneModule } from './file-dropzone';
import { KvrFlagModule } from './flag';
import { KvrFooterModule } from './footer';
import { KvrFoundationModule, foundationProviders } from './foundation';
import { KvrHcardModule } from './hcard';
import { KvrHeaderModule } from './header';
import { KvrHeroModule } from './hero';
import { KvrIconModule } from './icon';
import { KvrInputModule } from './input';
import { KvrListModule } from './list';
import { KvrModalModule, KvrModalService, KvrOverlayService } from './modal';
import { KvrNavigationRailModule } from './navigation-rail';
import { KvrPaginationModule } from './pagination';
import { KvrPopupModule } from './popup';
import { KvrPositionService } from './position';
import { KvrPreloaderModule } from './preloader';
import { KvrProgressBarModule } from './progress-bar';
import { KvrProgressCircleModule } from './progress-circle';
import { KvrPullQuoteModule } from './pull-quote';
import { KvrSelectModule } from './select';
import { KvrSideNavModule } from './side-nav';
import { KvrSideScrollerModule } from './side-scroller';
import { KvrSlideToggleModule } from './slide-toggle';
import { KvrSliderModule } from './slider';
import { KvrSortModule } from './sort';
import { KvrStepperModule } from './stepper';
import { KvrStickyModule } from './sticky';
import { KvrTableModule } from './table';
import { KvrTabsModule } from './tabs';
import { KvrToastModule, KvrToastService } from './toast';
import { KvrTooltipModule } from './tooltip';
import { KvrTreeTableModule } from './tree-table';

/** The whole older component library, one small module a line. A screen that must load fast imports just the ones it draws. */
@NgModule({
  exports: [
    KvrAccordionModule,
    KvrAlertModule,
    KvrAppBarModule,
    KvrAsideModule,
    KvrAutocompleteModule,
    KvrAvatarModule,
    KvrBackToTopModule,
    KvrBadgeModule,
    KvrBreadcrumbModule,
    KvrButtonModule,
    KvrCalendarModule,
    KvrCardModule,
    KvrCarouselModule,
    KvrChipManagerModule,
    KvrChipModule,
    KvrCountrySelectModule,
    KvrDataTableModule,
    KvrDatepickerModule,
    KvrDrawerModule,
    KvrDropdownModule,
    KvrEffectsModule,
    KvrFileDropzoneModule,
    KvrFlagModule,
    KvrFooterModule,
    KvrFoundationModule,
    KvrHcardModule,
    KvrHeaderModule,
    KvrHeroModule,
    KvrIconModule,
    KvrInputModule,
    KvrListModule,
    KvrModalModule,
    KvrNavigationRailModule,
    KvrPaginationModule,
    KvrPopupModule,
    KvrPreloaderModule,
    KvrProgressBarModule,
    KvrProgressCircleModule,
    KvrPullQuoteModule,
    KvrSelectModule,
    KvrSideNavModule,
    KvrSideScrollerModule,
    KvrSlideToggleModule,
    KvrSliderModule,
    KvrSortModule,
    KvrStepperModule,
    KvrStickyModule,
    KvrTableModule,
    KvrTabsModule,
    KvrToastModule,
    KvrTooltipModule,
    KvrTreeTableModule,
  ],
})
export class OstrelOSModule {
  /** For the root injector. A lazy module that imports it too gets a second set of services, with settings of its own. */
  static forRoot(): ModuleWithProviders<OstrelOSModule> {
    return {
      ngModule: OstrelOSModule,
      providers: [
        foundationProviders,
        KvrOverlayService,
        KvrModalService,
        KvrToastService,
        KvrBreadcrumbService,
        KvrPositionService,
      ],
    };
  }
}
