import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import type { Observable } from 'rxjs';
import { ApiService } from '../api/api.service';
import { SessionEffects } from '../requests/session.effects';
import { PluginsActions, type PluginStatus } from './plugins.store';

@Injectable({ providedIn: 'root' })
export class PluginsApiService {
  private readonly api = inject(ApiService);

  load(): Observable<PluginStatus> {
    return this.api.getRecord('views/plugins/status');
  }
}

@Injectable()
export class PluginsEffects extends SessionEffects {
  private readonly api = inject(PluginsApiService);

  readonly loadStatus$ = createEffect(() =>
    this.newest(PluginsActions.loadStatus, {
      request: () => this.api.load(),
      success: data => PluginsActions.loadStatusSuccess({ data }),
      failed: error => PluginsActions.loadStatusFailed({ error }),
    }),
  );
}
