import { inject, Injectable } from '@angular/core';
import { PreloadAllModules, type Route } from '@angular/router';
import { from, type Observable, switchMap } from 'rxjs';
import { AppRest } from '~/mobile-platform';

/** Loads the code of all other screens, once the first one is complete. */
@Injectable({ providedIn: 'root' })
export class PreloadAtRest extends PreloadAllModules {
  private readonly rest = inject(AppRest);

  override preload(route: Route, load: () => Observable<unknown>): Observable<unknown> {
    return from(this.rest.reached).pipe(switchMap(() => super.preload(route, load)));
  }
}
