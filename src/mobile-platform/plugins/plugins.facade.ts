import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { PluginsActions, pluginsFeature } from './plugins.store';

@Injectable({ providedIn: 'root' })
export class PluginsFacadeService {
  private readonly store = inject(Store);

  readonly status$ = this.store.select(pluginsFeature.selectStatus);

  loadStatus(): void {
    this.store.dispatch(PluginsActions.loadStatus());
  }
}
