import { CommonModule } from '@angular/common';
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { inject, NgModule, provideZoneChangeDetection } from '@angular/core';
import { BrowserModule, REMOVE_STYLES_ON_COMPONENT_DESTROY } from '@angular/platform-browser';
import { Router, RouterModule, UrlSerializer } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { AppAuthInterceptor, AppAuthModule, AuthService, SupportEmailService } from '~/auth/app';
import { SUPPORT_EMAIL_SERVICE } from '~/auth/core';
import { RegistrationServiceModule, SolvanceAuthModule } from '~/auth/screens';
import { AppointmentsStoreModule } from '~/data/appointments';
import { DocumentStoreModule } from '~/data/documents';
import { APP_AUTH_CONFIG, environment } from '~/environments';
import {
  type AppPlatformConfig,
  FirstScreen,
  I18nStoreModule,
  LoaderModule,
  LocalizationModule,
  MaintenanceInterceptor,
  MaintenanceModule,
  MobilePlatformModule,
  MpLoggerModule,
  PersonProfileStoreModule,
  PluginsStoreModule,
  ThemeModule,
  ToastModule,
  UserDimensionsModule,
  VariationProviderService,
} from '~/mobile-platform';
import { PagePreparationService } from '~/page-builder';
import { foundationProviders, KvrConfigService, KvrSvgService } from '~/ui/ostrelos';
import { SOLVANCE_CONFIG, SolvanceGlobalStylesModule } from '~/ui/solvance';
import { DynamicComponentLoaderModule, QUARL_CONFIG_OPTIONS, QuarlConfigService } from '~/widget-core';
import { AnalyticsModule } from './analytics/analytics-agent';
import { AppComponent } from './app.component';
import { APP_ROUTES } from './app.routes';
import { LenientUrlSerializer } from './around-pages';
import { provideMobileKit } from './mobile-kit';
import { PreloadOtherScreens } from './preloading';
import { TimeLabelModule } from './greeting/time-label.module';
import { DynamicLoaderModule } from './widget-loading/dynamic-loader.module';
import { WidgetRegistryService } from './widget-loading/widget-registry.service';

export const APP_PLATFORM_CONFIG: AppPlatformConfig = {
  appId: environment.appId,
  variationProvider: { service: VariationProviderService },
  apiUrl: environment.API,
  routes: [],
  defaultPageStyle: 'background: white',
};

/** The order of the imports is the order in which modules start, and of the interceptors that they bring. */
@NgModule({
  declarations: [AppComponent],
  imports: [
    BrowserModule,
    CommonModule,
    StoreModule.forRoot(),
    EffectsModule.forRoot(),
    I18nStoreModule,
    PersonProfileStoreModule,
    MpLoggerModule.forRoot(environment.logging),
    MobilePlatformModule.forRoot(APP_PLATFORM_CONFIG),
    RouterModule.forRoot(APP_ROUTES, { preloadingStrategy: PreloadOtherScreens }),
    DynamicComponentLoaderModule.forRootDeferred(),
    SolvanceGlobalStylesModule,
    SolvanceAuthModule.forRoot(APP_AUTH_CONFIG),
    DynamicLoaderModule,
    PluginsStoreModule,
    ThemeModule,
    TimeLabelModule,
    DocumentStoreModule,
    AppointmentsStoreModule,
    AppAuthModule,
    RegistrationServiceModule,
    ToastModule,
    LoaderModule.forRoot({ delay: 0, loaderOptions: { duration: 0 } }),
    MaintenanceModule,
    LocalizationModule.forRoot(),
    UserDimensionsModule,
    AnalyticsModule.forRoot({ key: environment.pendo.pendoApiKey, script: environment.pendo.agent }),
    IonApp,
    IonRouterOutlet,
  ],
  providers: [
    foundationProviders,
    KvrSvgService,
    QuarlConfigService,
    provideZoneChangeDetection(),
    provideMobileKit(),
    provideHttpClient(withInterceptorsFromDi()),
    // All screens share the styles of the component sets, which must outlive the component that brought them.
    { provide: REMOVE_STYLES_ON_COMPONENT_DESTROY, useValue: false },
    { provide: QUARL_CONFIG_OPTIONS, useValue: { enableExperimentalBindings: true } },
    { provide: HTTP_INTERCEPTORS, useClass: AppAuthInterceptor, multi: true },
    { provide: HTTP_INTERCEPTORS, useClass: MaintenanceInterceptor, multi: true },
    { provide: UrlSerializer, useClass: LenientUrlSerializer },
    { provide: SOLVANCE_CONFIG, useValue: { brandingV3: true } },
    { provide: SUPPORT_EMAIL_SERVICE, useExisting: SupportEmailService },
  ],
  bootstrap: [AppComponent],
})
export class AppModule {
  constructor() {
    const icons = inject(KvrSvgService);
    // Until then, icons are drawn from the sprite files, each of which loads when it is needed.
    void inject(FirstScreen).complete.then(() => icons.preloadAll());
    inject(KvrConfigService).setFormV2(true);
    inject(WidgetRegistryService).start();
    inject(PagePreparationService).start(inject(AuthService).fullyAuthenticated$);

    const events$ = inject(Router).events;
    if (environment.routerLogging) events$.subscribe(event => console.log('[Router Event]', event));
  }
}
