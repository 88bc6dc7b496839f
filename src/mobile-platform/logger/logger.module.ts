import { NgModule, type ModuleWithProviders } from '@angular/core';
import { LOGGER_SETTINGS, type LoggerSettings } from './platform-logger';

@NgModule()
export class MpLoggerModule {
  /** Sets what the app's logger writes; for the root module. */
  static forRoot(settings: LoggerSettings): ModuleWithProviders<MpLoggerModule> {
    return { ngModule: MpLoggerModule, providers: [{ provide: LOGGER_SETTINGS, useValue: settings }] };
  }
}
