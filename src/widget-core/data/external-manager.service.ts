import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import jsonata from 'jsonata';
import { firstValueFrom } from 'rxjs';
import { DataManagerService } from './data-manager.service';
import { limitSteps, unharmed } from './expression';

/** A value that a page gets from outside: a JSONata `query`, a function `fn`, or the value itself. */
export type ExternalDataSource = { query: string } | { fn: () => unknown } | string | number | boolean | null | object;

type RequestOptions = Parameters<HttpClient['get']>[1];

/** Loads a page's external sources. They are loaded when they are set, not when the page's data change. */
@Injectable()
export class ExternalManagerService {
  private readonly http = inject(HttpClient, { optional: true });
  private readonly dataManager = inject(DataManagerService);
  private _sources?: Record<string, ExternalDataSource> | null;

  get sources(): Record<string, ExternalDataSource> | null | undefined {
    return this._sources;
  }
  set sources(sources: Record<string, ExternalDataSource> | null | undefined) {
    this._sources = sources;
    void this.loadSources();
  }

  async loadSources(): Promise<void> {
    try {
      const loading = Object.entries(this.sources ?? {}).map(async ([name, source]) => [name, await this.load(source)]);
      this.dataManager.externalSources = Object.fromEntries(await Promise.all(loading)) as Record<string, unknown>;
    } catch (error) {
      console.error(error);
    }
  }

  /** Evaluates an expression over the page's data. `$get(address, options)` in it sends a request. */
  getExternalData(text: string): Promise<unknown> {
    return new Promise((resolve, reject) => {
      // Compiled separately, since `$get` must not be available in other expressions with the same text.
      const expression = jsonata(text);
      const get = (address: string, options?: RequestOptions): Promise<unknown> => {
        if (!this.http) throw new Error('There is no HTTP client for $get.');
        return firstValueFrom(this.http.get(address, options));
      };
      expression.registerFunction('get', get, '<so?:a>');
      limitSteps(expression, text);
      const input = unharmed(this.dataManager.combinedData$.value, text);
      expression.evaluate(input, {}, (error, result) => (error ? reject(error) : resolve(result)));
    });
  }

  private async load(source: ExternalDataSource): Promise<unknown> {
    if (typeof source !== 'object' || source === null) return source;
    if ('query' in source) {
      return this.getExternalData(source.query).catch((error: unknown) => {
        console.error(error);
        return undefined;
      });
    }
    if (!('fn' in source)) return source;
    try {
      return await source.fn();
    } catch {
      return undefined;
    }
  }
}
