import { inject, Injectable } from '@angular/core';
import { PreloadAllModules, type Route } from '@angular/router';
import { EMPTY, from, type Observable, switchMap } from 'rxjs';
import { FirstScreen } from '~/mobile-platform';
import { isConfigurator } from '~/widget-core';

/** Loads the code of all other screens, once the first one is complete. */
@Injectable({ providedIn: 'root' })
export class PreloadOtherScreens extends PreloadAllModules {
  private readonly firstScreen = inject(FirstScreen);

  override preload(route: Route, load: () => Observable<unknown>): Observable<unknown> {
    // The panels of blocks are only for designers.
    if (isConfigurator(route.path ?? '')) return EMPTY;
    return from(this.firstScreen.complete).pipe(switchMap(() => super.preload(route, load)));
  }
}
