import { CommonModule } from '@angular/common';
import { inject, NgModule, type ModuleWithProviders } from '@angular/core';
import { RouteReuseStrategy, RouterModule, ROUTES } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { META_REDUCERS } from '@ngrx/store';
import { ConfigurationStoreModule } from './configurations/configuration.module';
import { DraftStorage } from './drafts/draft-storage';
import { forgetMember } from './session/session';
import {
  KVR_APP_ID,
  MobilePlatformConfig,
  PLATFORM_DEFAULTS,
  VARIATION_PROVIDER,
  type AppPlatformConfig,
} from './api/platform.config';

/** What every screen needs of the platform; the root module imports it with the app's settings. */
@NgModule({
  imports: [ConfigurationStoreModule],
  exports: [CommonModule, RouterModule],
  providers: [{ provide: RouteReuseStrategy, useClass: IonicRouteStrategy }],
})
export class MobilePlatformModule {
  constructor() {
    inject(DraftStorage);
  }

  static forRoot(config: AppPlatformConfig): ModuleWithProviders<MobilePlatformModule> {
    return {
      ngModule: MobilePlatformModule,
      providers: [
        { provide: MobilePlatformConfig, useValue: { ...PLATFORM_DEFAULTS, ...config } },
        { provide: ROUTES, useValue: config.routes, multi: true },
        { provide: KVR_APP_ID, useValue: config.appId },
        { provide: VARIATION_PROVIDER, useClass: config.variationProvider.service },
        { provide: META_REDUCERS, useValue: forgetMember, multi: true },
      ],
    };
  }
}
