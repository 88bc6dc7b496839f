/*
 * Registers the composite's settings panel with the dynamic loader, along with the service that
 * loads its mappings. `PlatformApiService` names no injector of its own, so it has to be provided
 * here, and it needs the `HttpClient` from `provideHttpClient`. The editor modules serve the
 * panel's template.
 */
import { provideHttpClient } from '@angular/common/http';
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpConditionModule } from '../shared/editors/condition.component';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { CompositeConfiguratorComponent } from './configurator.component';
import { PlatformApiService } from './platform-api.service';

@NgModule({
  declarations: [CompositeConfiguratorComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(CompositeConfiguratorComponent),
    MpConditionModule,
    MpDisplayModule,
    MpSpacingModule,
    MpPanelModule,
  ],
  providers: [
    { provide: DYNAMIC_COMPONENT_NAME, useValue: CompositeConfiguratorComponent },
    PlatformApiService,
    // An HTTP client of its own, to which the app's interceptors don't apply.
    provideHttpClient(),
  ],
})
export class ConfiguratorModule {}
