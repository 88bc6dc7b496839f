import { provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import type { EnvironmentProviders, Provider } from '@angular/core';
import { provideRouter } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { forgetMember, KVR_APP_ID, MobilePlatformConfig, PLATFORM_DEFAULTS, VARIATION_PROVIDER } from '~/mobile-platform';
import { of } from 'rxjs';

/** The platform's ground for tests: the real store, HTTP test back end at "http://back.end/api", app id "tallivo-care", variation "US:ACME". */
export function providePlatform(): (Provider | EnvironmentProviders)[] {
  return [
    provideHttpClient(withInterceptorsFromDi()),
    provideHttpClientTesting(),
    provideRouter([]),
    provideStore({}, { metaReducers: [forgetMember] }),
    provideEffects(),
    {
      provide: MobilePlatformConfig,
      useValue: { ...PLATFORM_DEFAULTS, appId: 'tallivo-care', apiUrl: 'http://back.end/api', routes: [] },
    },
    { provide: KVR_APP_ID, useValue: 'tallivo-care' },
    { provide: VARIATION_PROVIDER, useValue: { variation$: () => of('US:ACME') } },
  ];
}
