import { provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { Injectable, NgModule } from '@angular/core';
import { provideRouter } from '@angular/router';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { I18nStoreModule, MobilePlatformModule, type VariationProvider } from '~/mobile-platform';
import { of } from 'rxjs';

@Injectable()
class AcmeVariation implements VariationProvider {
  variation$ = () => of('US:ACME');
}

/**
 * The base of the app for tests: the real store and platform, with the HTTP test back end at "http://back.end/api". To be
 * imported before the modules under test.
 */
@NgModule({
  imports: [
    StoreModule.forRoot(),
    EffectsModule.forRoot(),
    MobilePlatformModule.forRoot({
      appId: 'tallivo-care',
      apiUrl: 'http://back.end/api',
      routes: [],
      variationProvider: { service: AcmeVariation },
    }),
    I18nStoreModule,
  ],
  providers: [provideHttpClient(withInterceptorsFromDi()), provideHttpClientTesting(), provideRouter([])],
})
export class PlatformTestingModule {}
