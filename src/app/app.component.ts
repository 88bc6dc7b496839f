import { ChangeDetectionStrategy, Component, DOCUMENT, inject, NgZone } from '@angular/core';
import { NavigationEnd, NavigationError, NavigationStart, Router } from '@angular/router';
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
import { keepFieldInSight } from './keyboard';
import { redrawLostPictures } from './lost-pictures';
import { followOwnLinks } from './own-links';
import { focusPages } from './page-focus';
import { followPhoneBack } from './phone-back';

/** The app's frame around one outlet for all screens, and what the app does from its start to its end. */
@Component({
  selector: 'app-root',
  standalone: false,
  templateUrl: './app.component.html',
  // No content area of the mobile kit: each page brings its own, and a page has one main part.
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

  protected readonly isInMaintenance$ = this.maintenance.isMaintenance$;
  /** The header and the tab bar. The login page shows neither, and need not wait for them. */
  protected readonly frame$ = this.router.events.pipe(
    filter(event => event instanceof NavigationStart && event.url !== '/'),
    // Without a network they may not come; the next navigation asks again.
    exhaustMap(() => from(import('./frame')).pipe(catchError(() => EMPTY))),
    take(1),
    shareReplay(1),
  );

  constructor() {
    followOwnLinks();
    followPhoneBack();
    // Nothing of it changes what is drawn.
    inject(NgZone).runOutsideAngular(() => {
      focusPages(this.document);
      redrawLostPictures(this.document);
      keepFieldInSight(this.document);
    });
    this.leaveUnknownAddress();
    this.explainLostScreens();
    inject(NotificationService).init();
    // Screen readers choose their voice by it.
    inject(I18nFacadeService).currentLanguage$.subscribe(
      language => (this.document.documentElement.lang = languageTag(language) ?? ''),
    );

    // The phone enlarges texts, and nothing around them: what must grow with them does it by this.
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
    // The loader goes a moment after the overlay, so that the page under it is not touched unawares.
    const end = (): void => void setTimeout(() => this.loader.hideUnlessHeld(), 200);
    this.maintenance.checkHealth().subscribe({
      next: () => {
        this.maintenance.hideMaintenanceWindow();
        // For blocks of the page, which have requests of their own.
        dispatchEvent(new Event('online'));
        end();
      },
      error: end,
    });
  };

  /** Opened with an address that leads nowhere, the app would stay empty. Later the screen stays as it was. */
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

  /** The browser throws a TypeError when a script can't be fetched. */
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
      // These two bring a way back of their own.
      'osso/reset-password',
      'osso/lockout',
    ]);
    this.header.hideBackIconForRoutes = [dashboard];
    this.header.setBgByRoutes([{ routes: [dashboard], bgColor: 'var(--primary-highlight-active)' }]);
  }
}
