import { DOCUMENT, inject, Injectable, type Type } from '@angular/core';
import { BehaviorSubject, defer, EMPTY, fromEvent, map, of, retry, share, shareReplay, switchMap, type Observable } from 'rxjs';
import type { Current } from '../data';

/** Switches pages between use and editing. */
@Injectable()
export class QuarlConfigService {
  private readonly document = inject(DOCUMENT);
  private readonly mode$ = new BehaviorSubject(false);

  readonly editMode$: Current<boolean> = this.mode$;
  readonly previewMode$ = this.editMode$;

  /** What slots draw themselves with while pages are edited; nothing otherwise. */
  readonly slotEditor$: Observable<Type<unknown> | undefined> = this.whileEditing(() => import('../editing')).pipe(
    map(parts => parts?.SlotEditorComponent),
    shareReplay({ bufferSize: 1, refCount: true }),
  );

  /** Where the pointer is, while a page is edited. */
  readonly hoverEvents$: Observable<{ x: number; y: number }> = this.editMode$.pipe(
    switchMap(editing => (editing ? fromEvent<PointerEvent>(this.document, 'pointermove') : EMPTY)),
    map(({ clientX, clientY }) => ({ x: clientX, y: clientY })),
    // Every block follows it, and each listener of its own would wake the app.
    share(),
  );

  /** Fetches what designers alone need, until it comes, and gives it while pages are edited. Members never load it. */
  whileEditing<T>(load: () => Promise<T>): Observable<T | undefined> {
    return this.editMode$.pipe(switchMap(editing => (editing ? defer(load).pipe(retry({ delay: 2000 })) : of(undefined))));
  }

  get editMode(): boolean {
    return this.mode$.value;
  }
  set editMode(editing: boolean) {
    this.mode$.next(editing);
  }

  get previewMode(): boolean {
    return this.editMode;
  }
  set previewMode(editing: boolean) {
    this.editMode = editing;
  }
}
