import { CommonModule } from '@angular/common';
import { provideHttpClient } from '@angular/common/http';
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { PlatformApiService } from './platform-api.service';
import { CompositeWidgetComponent } from './widget.component';

@NgModule({
  declarations: [CompositeWidgetComponent],
  imports: [CommonModule, DynamicComponentLoaderModule.forChild(CompositeWidgetComponent), QuarlModule],
  providers: [
    { provide: DYNAMIC_COMPONENT_NAME, useValue: CompositeWidgetComponent },
    PlatformApiService,
    // An HTTP client of its own, to which the app's interceptors don't apply.
    provideHttpClient(),
  ],
})
export class WidgetModule {}
