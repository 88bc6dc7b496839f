import {
  DataSource,
  distinctUntilDeepChanged,
  type Block,
  type CombinedData,
  type DataManagerService,
  type SlotConfig,
} from 'trdx-ostrelos-ui-widget-core';
import { distinctUntilChanged, filter, map, Observable, of, startWith, switchMap } from 'rxjs';

/** A tree of blocks in another block's configuration: the blocks of its root slot, or all its slots. */
export type PageContent = Block[] | SlotConfig;

/** Emits the nested page of a block, but not again while its content is equal, since the page would be built anew. */
export function contentOf(config$: Observable<{ content?: PageContent }>): Observable<PageContent> {
  return config$.pipe(
    // Compares copies, since the page builder and the drawn blocks change the content in place.
    map(({ content }) => structuredClone(content)),
    filter(content => content != null),
    distinctUntilDeepChanged(),
    map(content => structuredClone(content)),
  );
}

/**
 * Emits the page's combined data, now and after each change that can alter the results of the expressions in `texts`. Undefined
 * while there are no data.
 */
export function watchPage(dataManager: DataManagerService, texts: string[]): Observable<CombinedData | undefined> {
  const changes$ = new Observable<void>(subscriber =>
    dataManager.watch(DataSource.CombinedModel, texts, () => subscriber.next()),
  );
  return dataManager.combinedData$.pipe(
    map(isModelEmpty),
    distinctUntilChanged(),
    switchMap(empty =>
      empty
        ? of(undefined)
        : changes$.pipe(
            startWith(undefined),
            map(() => dataManager.combinedData$.value),
          ),
    ),
  );
}

export function isModelEmpty(model: object | null | undefined): boolean {
  return Object.values(model ?? {}).every(value =>
    typeof value === 'object' && value !== null ? Object.keys(value).length === 0 : !value,
  );
}
