import { type ModuleWithProviders, NgModule } from '@angular/core';
import { KvrButtonModule } from './button';
import { KvrEffectsModule } from './effects';
import { KvrFoundationModule, foundationProviders } from './foundation';
import { KvrIconModule } from './icon';
import { KvrInputModule } from './input';
import { KvrModalModule, KvrModalService, KvrOverlayService } from './modal';
import { KvrSideScrollerModule } from './side-scroller';
import { KvrToastModule, KvrToastService } from './toast';
import { KvrTooltipModule } from './tooltip';

/** The whole older component library, one small module a line. A screen that must load fast imports just the ones it draws. */
@NgModule({
  exports: [
    KvrButtonModule,
    KvrEffectsModule,
    KvrFoundationModule,
    KvrIconModule,
    KvrInputModule,
    KvrModalModule,
    KvrSideScrollerModule,
    KvrToastModule,
    KvrTooltipModule,
  ],
})
export class OstrelOSModule {
  /** For the root injector. A lazy module that imports it too gets a second set of services, with settings of its own. */
  static forRoot(): ModuleWithProviders<OstrelOSModule> {
    return { ngModule: OstrelOSModule, providers: [foundationProviders, KvrOverlayService, KvrModalService, KvrToastService] };
  }
}
