import { inject, Injectable, NgZone } from '@angular/core';
import { Router } from '@angular/router';

/** Opens routes for the effects, whose actions may come from outside change detection. */
@Injectable({ providedIn: 'root' })
export class AuthNavigation {
  private readonly router = inject(Router);
  private readonly zone = inject(NgZone);

  open(route = '', extras: { replaceUrl?: boolean; queryParams?: Record<string, string | undefined> } = {}): void {
    void this.zone.run(() => this.router.navigate([route], extras));
  }
}
