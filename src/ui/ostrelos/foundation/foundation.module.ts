/*
 * Gathers the services shared by the library's components in one provider list, and declares the
 * directive for scrolling elements. The module itself provides none of them, so importing it alone
 * creates no second set of services.
 */
import { AutofillMonitor } from '@angular/cdk/text-field';
import { NgModule, type Provider } from '@angular/core';
import { KvrAccordionClickService } from './accordion-click.service';
import { KvrBreakpointService } from './breakpoint.service';
import { KvrConfigService } from './config.service';
import { KvrScrollContainerDirective } from './scroll-container.directive';
import { KvrClickService, KvrTouchService, KvrWindowResizeService, KvrWindowScrollService } from './window-events.service';
import { KvrWindowRef } from './window-refs';

/**
 * The token 'windowObject' yields the class `KvrWindowRef` itself, not an instance, because it is
 * given with `useValue`.
 */
export const foundationProviders: Provider[] = [
  KvrConfigService,
  KvrScrollContainerDirective,
  KvrAccordionClickService,
  AutofillMonitor,
  KvrClickService,
  KvrTouchService,
  KvrWindowResizeService,
  KvrWindowScrollService,
  KvrBreakpointService,
  { provide: 'windowObject', useValue: KvrWindowRef },
];

@NgModule({ declarations: [KvrScrollContainerDirective], exports: [KvrScrollContainerDirective] })
export class KvrFoundationModule {}
