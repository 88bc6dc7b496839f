import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { ReqHeaders, distinctUntilDeepChanged } from 'trdx-ostrelos-ui-widget-core';
import { concat, defer, filter, identity, map, of, tap, type MonoTypeOperatorFunction, type Observable } from 'rxjs';
import { askPlatform, getPlatformApiContext, PlatformClient, platformUrl, type PlatformApiContext } from '../shared/platform';

/** One value that pages can set in a stored composite. */
export interface CompositeMapping {
  slug: string;
  name: string;
  /** The id of the block in the stored composite. */
  blockId: string;
  /** The path of the value in the block, such as "options.labelText". */
  path: string;
  value: unknown;
}

/** A piece of page that is stored once, for many pages. */
export interface CompositeDefinition {
  mappings: CompositeMapping[];
  /** The JSON text of a list of blocks. */
  blocks: string;
}

type Answer = { config?: CompositeDefinition };

/** The composites that were loaded since the app was started. */
const known = new Map<string, CompositeDefinition>();

/** Loads stored composites, and keeps them for the next page and the next start. */
@Injectable()
export class PlatformApiService {
  private readonly http = inject(HttpClient);

  /** Emits the stored copy, and then the back end's answer if it differs. `persistently` may repeat a failed request. */
  getQuarlComposite(
    featureId: string,
    persistently: MonoTypeOperatorFunction<Answer> = identity,
  ): Observable<CompositeDefinition> {
    const context = getPlatformApiContext();
    const key = `${context.appId}#${featureId}#${context.variation}`;
    const held = known.get(key);
    if (held) {
      console.log(`Cache hit ${key}`);
      return of(held);
    }
    try {
      return concat(
        defer(() => of(readCopy(key))),
        this.request(context, featureId).pipe(
          persistently,
          map(({ config }) => config),
        ),
      ).pipe(
        filter(definition => definition != null),
        distinctUntilDeepChanged(),
        tap(definition => {
          known.set(key, definition);
          keepCopy(key, definition);
        }),
      );
    } catch (error) {
      console.error('Failed loading composite', error);
      return of({ mappings: [], blocks: '[]' });
    }
  }

  private request(context: PlatformApiContext, featureId: string): Observable<Answer> {
    const { appId, client, variation } = context;
    const path =
      client === PlatformClient.admin
        ? [featureId, `quarl-composite?variation=${variation}`]
        : ['my', featureId, 'quarl-composite'];
    const url = platformUrl(context, 'configurations', ...path);
    return askPlatform(({ jwtBearer }) => {
      const headers = { [ReqHeaders.AppId]: appId, ...(jwtBearer && { Authorization: jwtBearer }) };
      return this.http.get<Answer>(url, { headers });
    });
  }
}

function readCopy(key: string): CompositeDefinition | undefined {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null') as CompositeDefinition;
  } catch (error) {
    console.error('JSON parsing error', error);
    return undefined;
  }
}

function keepCopy(key: string, definition: CompositeDefinition): void {
  try {
    localStorage.setItem(key, JSON.stringify(definition));
  } catch {
    // The local storage is full or not allowed, so the next start loads the composite again.
  }
}
