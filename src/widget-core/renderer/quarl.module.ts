/*
 * Declares and exports the components that draw pages, and provides the options and the service
 * for edit mode at the root.
 */
import { CommonModule } from '@angular/common';
import { NgModule, type ModuleWithProviders } from '@angular/core';
import { PageComponent } from './page.component';
import { QuarlConfigService } from './quarl-config.service';
import { SlotComponent } from './slot.component';
import { QUARL_CONFIG_OPTIONS, type QuarlConfigOptions } from './tokens';
import { WidgetBaseComponent } from './widget-base.component';
import { WidgetOutletComponent } from './widget-outlet.component';

const parts = [PageComponent, WidgetOutletComponent, SlotComponent, WidgetBaseComponent];

/** Pages that the server designs: the renderer, and what blocks need to hold other blocks. */
@NgModule({ imports: [CommonModule], declarations: parts, exports: parts })
export class QuarlModule {
  /**
   * For the root of an application. Modules of single blocks import the plain class, which brings
   * the components without providing `QuarlConfigService` a second time.
   */
  static forRoot(options: QuarlConfigOptions = {}): ModuleWithProviders<QuarlModule> {
    return { ngModule: QuarlModule, providers: [QuarlConfigService, { provide: QUARL_CONFIG_OPTIONS, useValue: options }] };
  }
}
