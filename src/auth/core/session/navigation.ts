import { inject, Injectable, NgZone } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { filter } from 'rxjs';

/** Opens routes for the effects. Their actions may come from outside Angular's zone, in which a page must open. */
@Injectable({ providedIn: 'root' })
export class AuthNavigation {
  private readonly router = inject(Router);
  private readonly zone = inject(NgZone);

  /** Emits when the member leaves for another page. */
  readonly left$ = this.router.events.pipe(filter(event => event instanceof NavigationStart));

  open(route = '', extras: { replaceUrl?: boolean; queryParams?: Record<string, string | undefined> } = {}): void {
    void this.zone.run(() => this.router.navigate([route], extras));
  }
}
