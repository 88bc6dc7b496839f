import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { combineLatest, filter, map, startWith } from 'rxjs';
import { PluginsFacadeService } from '~/mobile-platform';
import { ROUTES } from '~/util';

/** A tab shows always, or only while its plug-in is on. */
interface NavigationTab {
  collection: string;
  icon: string;
  name: string;
  url: string;
  plugin?: string;
}

const tabs: NavigationTab[] = [
  { collection: 'data', icon: 'pulse-chart-outline', name: 'dashboard', url: `/${ROUTES.DEFAULT.PATH}` },
  {
    collection: 'files',
    icon: 'document-outline',
    name: 'bulletin-board',
    url: `/${ROUTES.BULLETIN_BOARD.PATH}`,
    plugin: 'bulletin-board',
  },
  { collection: 'legacy_kvrui', icon: 'tune', name: 'account', url: `/${ROUTES.ACCOUNT.PATH}` },
];

/** The bar of tabs at the bottom of the app's main pages. */
@Component({
  selector: 'app-navigation',
  standalone: false,
  templateUrl: './navigation.component.html',
  styles: `
    // Ionic tells the open tab and the focus by colours alone.
    @media (forced-colors: active) {
      ion-tab-button {
        &.tab-selected {
          border-top: 4px solid;
        }

        &.ion-focused::part(native) {
          outline: 2px solid;
          outline-offset: -2px;
        }
      }
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NavigationComponent {
  private readonly router = inject(Router);

  /** Compared with the whole address: a page opened with a query shows no tabs. */
  protected readonly view$ = combineLatest([
    this.router.events.pipe(
      filter(event => event instanceof NavigationEnd),
      map(({ urlAfterRedirects }) => urlAfterRedirects),
      startWith(this.router.url),
    ),
    inject(PluginsFacadeService).status$,
  ]).pipe(
    map(([url, status]) => ({
      url,
      tabs: tabs.filter(({ plugin }) => !plugin || status[plugin]),
      shown: tabs.some(tab => tab.url === url) && (status['bulletin-board'] || status['social']),
    })),
  );

  protected open(url: string): void {
    void this.router.navigateByUrl(url);
  }
}
