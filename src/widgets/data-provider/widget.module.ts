import { CommonModule } from '@angular/common';
import { provideHttpClient } from '@angular/common/http';
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { DataProviderWidgetComponent } from './widget.component';

@NgModule({
  declarations: [DataProviderWidgetComponent],
  imports: [CommonModule, DynamicComponentLoaderModule.forChild(DataProviderWidgetComponent), QuarlModule],
  providers: [
    { provide: DYNAMIC_COMPONENT_NAME, useValue: DataProviderWidgetComponent },
    // An HTTP client of its own, to which the app's interceptors don't apply.
    provideHttpClient(),
  ],
})
export class WidgetModule {}
