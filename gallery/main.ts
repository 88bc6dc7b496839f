// Every component on a page of its own, with its variants and inputs. A page stands beside its component as
// <component>.gallery.ts and exports a standalone component as its default. With `export const allowed = { 'rule': 'reason' }`
// it is excused from a rule of the accessibility test.
//
// /solvance/button?theme=solvanceDark   in another theme
// /ostrelos/select?legacy=1             with the older form styles
// /ostrelos/select?dialog=solvance      in a dialog of that component set
import { provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import {
  afterNextRender,
  Component,
  importProvidersFrom,
  inject,
  provideZoneChangeDetection,
  type Type,
  viewChild,
} from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideRouter, type Route, RouterLink, RouterOutlet } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { mergeAuthConfig } from '~/auth/core';
import '~/auth/device-print';
import { OstrelAuthModule } from '~/auth/older-screens';
import { APP_AUTH_CONFIG } from '~/environments';
import { KvrConfigService, KvrModalComponent, KvrSvgService, OstrelOSModule } from '~/ui/ostrelos';
import { SOLVANCE_CONFIG, SolvanceModalComponent, SolvanceModule, SolvanceThemeService } from '~/ui/solvance';
import { pages } from '../.cache/gallery-pages';

const look = new URLSearchParams(location.search);

@Component({
  selector: 'gallery-root',
  imports: [RouterOutlet, OstrelOSModule, SolvanceModule],
  template: `
    <main [class.kvr-u-legacy-styles]="legacy">
      @switch (dialog) {
        @case ('solvance') {
          <solvance-modal escapable
            ><solvance-modal-content [class.kvr-u-legacy-styles]="legacy"><router-outlet /></solvance-modal-content
          ></solvance-modal>
        }
        @case ('ostrelos') {
          <ostrel-modal escapable size="sm"
            ><ostrel-modal-content [class.kvr-u-legacy-styles]="legacy"><router-outlet /></ostrel-modal-content
          ></ostrel-modal>
        }
        @default {
          <router-outlet />
        }
      }
    </main>
  `,
})
class GalleryComponent {
  protected readonly legacy = look.has('legacy');
  protected readonly dialog = look.get('dialog');
  private readonly solvanceModal = viewChild(SolvanceModalComponent);
  private readonly ostrelModal = viewChild(KvrModalComponent);

  constructor() {
    inject(KvrConfigService).setFormV2(this.legacy);
    inject(KvrSvgService).preloadAll();
    inject(SolvanceThemeService).setActiveTheme(look.get('theme') ?? 'solvanceLight');
    afterNextRender(() => (this.solvanceModal() ?? this.ostrelModal())?.open());
  }
}

@Component({
  imports: [RouterLink],
  template: `
    <h1>Components</h1>
    <p><a routerLink="editor">editor</a></p>
    @for (page of pages; track page.path) {
      <p>
        <a [routerLink]="page.path" queryParamsHandling="preserve">{{ page.path }}</a>
      </p>
    }
  `,
})
class ListComponent {
  protected readonly pages = pages;
}

const routes = pages.map(({ path, load }): Route => ({
  path,
  loadComponent: async () => {
    const page: { default: Type<unknown>; allowed?: Record<string, string> } = await load();
    // The accessibility test reads the excused rules from here.
    document.body.dataset['allowed'] = Object.keys(page.allowed ?? {}).join(' ');
    return page.default;
  },
}));

/** Undoes settings of the app, which shows the library's messages itself and has newer screens at the addresses of the older ones. */
const signIn = mergeAuthConfig(APP_AUTH_CONFIG, {
  common: {
    customNotifications: false,
    customSessionTimeoutLogout: false,
    loginSuccessRoute: '/',
    sessionTimeoutWarningTime: 120,
  },
  mfa: { mfaUserUnverifiedLandingUrl: '/mfa/account-introduction' },
});

bootstrapApplication(GalleryComponent, {
  providers: [
    provideZoneChangeDetection(),
    provideIonicAngular(),
    provideRouter([
      { path: '', component: ListComponent },
      { path: 'editor', loadChildren: () => import('./editor/editor.routes') },
      ...routes,
    ]),
    provideHttpClient(withInterceptorsFromDi()),
    importProvidersFrom(SolvanceModule.forRoot(), OstrelOSModule.forRoot()),
    // The older sign-in screens, with the local back end behind them.
    importProvidersFrom(StoreModule.forRoot(), EffectsModule.forRoot(), OstrelAuthModule.forRoot(signIn)),
    KvrSvgService,
    { provide: SOLVANCE_CONFIG, useValue: { brandingV3: true } },
  ],
}).catch((error: unknown) => console.error(error));
