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
    // A client of its own, which the app's interceptors don't act on.
    provideHttpClient(),
  ],
})
export class WidgetModule {}
