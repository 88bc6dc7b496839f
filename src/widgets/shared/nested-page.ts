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

/** The nested page of a block. Equal content is not passed on again: the page would be built anew. */
export function contentOf(config$: Observable<{ content?: PageContent }>): Observable<PageContent> {
  return config$.pipe(
    // The page builder changes the content in place, and so do the blocks that are drawn from it: copies are compared.
    map(({ content }) => structuredClone(content)),
    filter(content => content != null),
    distinctUntilDeepChanged(),
    map(content => structuredClone(content)),
  );
}

/** The page's combined data, now and after each change that can alter what the texts yield; undefined while there are none. */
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
