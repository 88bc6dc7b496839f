import { ChangeDetectionStrategy, Component, DOCUMENT, inject, viewChild } from '@angular/core';
import { NavigationEnd, NavigationError, NavigationStart, Router } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { AuthService } from '~/auth/app';
import { DocumentFacadeService } from '~/data/documents';
import { SystemBars } from '~/device';
import {
  DimensionService,
  I18nFacadeService,
  LoaderService,
  LostScriptService,
  MaintenanceService,
  NotificationService,
  PluginsFacadeService,
  type PluginStatus,
} from '~/mobile-platform';
import { type HeaderIcon, HeaderService } from '~/shared';
import { SolvanceThemeService } from '~/ui/solvance';
import { languageTag, ROUTES } from '~/util';
import { catchError, combineLatest, distinctUntilChanged, EMPTY, exhaustMap, filter, from, map, shareReplay, take } from 'rxjs';
import { PendoService } from './analytics/pendo.service';
import { accompanyPages } from './around-pages';

/** The app's frame around one outlet for all screens, and what the app does from its start to its end. */
@Component({
  selector: 'app-root',
  standalone: false,
  templateUrl: './app.component.html',
  // Without an `ion-content` of its own: each page brings one, and a page may have only one main landmark.
  styles: `
    .app-screens {
      position: relative;
      flex: 1;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppComponent {
  private readonly document = inject(DOCUMENT);
  private readonly header = inject(HeaderService);
  private readonly loader = inject(LoaderService);
  private readonly maintenance = inject(MaintenanceService);
  private readonly router = inject(Router);

  private readonly outlet = viewChild.required(IonRouterOutlet);

  protected readonly isInMaintenance$ = this.maintenance.isMaintenance$;
  /** The header and the tab bar. The login page shows neither, so it doesn't wait for their code. */
  protected readonly frame$ = this.router.events.pipe(
    filter(event => event instanceof NavigationStart && event.url !== '/'),
    // Without a network, their code may fail to load. The next navigation tries again.
    exhaustMap(() => from(import('./frame')).pipe(catchError(() => EMPTY))),
    take(1),
    shareReplay(1),
  );

  constructor() {
    accompanyPages(this.outlet);
    this.leaveUnknownAddress();
    this.explainLostScreens();
    inject(NotificationService).init();
    // Screen readers choose their voice by the `lang` attribute.
    inject(I18nFacadeService).currentLanguage$.subscribe(
      language => (this.document.documentElement.lang = languageTag(language) ?? ''),
    );

    // The phone's text size setting enlarges only texts. Whatever must grow with them uses `--text-scale` or `large-text`.
    const { documentElement: root, body } = this.document;
    const textScale = parseFloat(getComputedStyle(body).fontSize) / 16;
    root.style.setProperty('--text-scale', `${textScale}`);
    root.classList.toggle('large-text', textScale > 1);

    const theme = inject(SolvanceThemeService);
    theme.setThemeContainerElement(this.document.body);
    theme.setActiveTheme('solvanceLight');

    inject(PluginsFacadeService).status$.subscribe(status => this.setUpHeader(status));

    const analytics = inject(PendoService);
    const dimensions = inject(DimensionService);
    const documents = inject(DocumentFacadeService);
    inject(AuthService).fullyAuthenticated$.subscribe(authenticated => {
      if (authenticated) {
        dimensions.loadUserDimensions();
        documents.loadNewestDocumentsV2('');
      } else {
        analytics.identifyGuest();
      }
    });
    void analytics.initialize();

    // The login page and the maintenance notice are dark at the top of the screen, where the phone shows clock and battery.
    const isLoginPage$ = this.router.events.pipe(
      filter(event => event instanceof NavigationEnd),
      map(({ urlAfterRedirects }) => /^\/($|\?)/.test(urlAfterRedirects)),
    );
    const bars = inject(SystemBars);
    combineLatest([isLoginPage$, this.isInMaintenance$])
      .pipe(
        map(covers => covers.includes(true)),
        distinctUntilChanged(),
      )
      .subscribe(isDark => bars.setTop(isDark ? 'dark' : 'light'));
  }

  protected readonly retryConnection = (): void => {
    this.loader.show();
    // The loader stays a little longer than the overlay, so that nobody taps the page beneath it by accident.
    const end = (): void => void setTimeout(() => this.loader.hideUnlessHeld(), 200);
    this.maintenance.checkHealth().subscribe({
      next: () => {
        this.maintenance.hideMaintenanceWindow();
        // Blocks of a page send requests of their own, and repeat them on this event.
        dispatchEvent(new Event('online'));
        end();
      },
      error: end,
    });
  };

  /**
   * Leads to the login page if the app was started with an unknown address, since it would stay empty. Later on, the previous
   * screen stays.
   */
  private leaveUnknownAddress(): void {
    this.router.events
      .pipe(
        filter(event => event instanceof NavigationEnd || event instanceof NavigationError),
        take(1),
        // Some addresses, such as "/page", are only the beginning of others.
        filter(event => event instanceof NavigationError || !this.hasScreen),
      )
      .subscribe(() => void this.router.navigate([ROUTES.LOGIN.PATH], { replaceUrl: true }));
  }

  /** Explains to the member why a screen doesn't open: the browser throws a TypeError when its script can't be loaded. */
  private explainLostScreens(): void {
    const lostScripts = inject(LostScriptService);
    this.router.events
      .pipe(filter(event => event instanceof NavigationError && event.error instanceof TypeError))
      .subscribe(() => void lostScripts.explain());
  }

  private get hasScreen(): boolean {
    let route = this.router.routerState.snapshot.root;
    while (route.firstChild) route = route.firstChild;
    return !!route.component;
  }

  private setUpHeader({ social, 'bulletin-board': bulletinBoard }: PluginStatus): void {
    const dashboard = ROUTES.DEFAULT.PATH;
    const icon: HeaderIcon = {
      icon: social ? 'person_outline' : 'tune',
      collection: 'legacy_kvrui',
      color: 'primary-variant',
      size: 'p-large-lead-line-height',
      showInRoutes: [dashboard, ROUTES.ACCOUNT.PATH, ROUTES.BULLETIN_BOARD.PATH],
      link: social ? `/${ROUTES.ACCOUNT.PERSONAL_INFORMATION.PATH}` : `/${ROUTES.ACCOUNT.PATH}`,
      pos: 2,
    };
    this.header.setIconsByRoutes(social || !bulletinBoard ? [icon] : []);
    this.header.hideForRoutes([
      ROUTES.LOGIN.PATH,
      ROUTES.MFA.CONTACT_METHOD.PATH,
      ROUTES.OSSO.REGISTRATION_CONFIRM.PATH,
      ROUTES.OSSO.FORGOT_PASSWORD.PATH,
      ROUTES.DOCUMENTS_ACCEPTANCE.PATH,
      ROUTES.OSSO.EXPIRED_PASSWORD.PATH,
      'login-verify',
      // These two pages have a back button of their own.
      'osso/reset-password',
      'osso/lockout',
    ]);
    this.header.hideBackIconForRoutes = [dashboard];
    this.header.setBgByRoutes([{ routes: [dashboard], bgColor: 'var(--primary-highlight-active)' }]);
  }
}
