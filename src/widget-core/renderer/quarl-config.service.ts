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

  /** The component that draws slots while pages are edited; undefined otherwise. */
  readonly slotEditor$: Observable<Type<unknown> | undefined> = this.whileEditing(() => import('../editing')).pipe(
    map(parts => parts?.SlotEditorComponent),
    shareReplay({ bufferSize: 1, refCount: true }),
  );

  /** The position of the pointer while a page is edited. */
  readonly hoverEvents$: Observable<{ x: number; y: number }> = this.editMode$.pipe(
    switchMap(editing => (editing ? fromEvent<PointerEvent>(this.document, 'pointermove') : EMPTY)),
    map(({ clientX, clientY }) => ({ x: clientX, y: clientY })),
    // Shared, since every block follows the pointer, and each listener would start change detection.
    share(),
  );

  /** Loads code that only designers need, repeatedly if necessary, and emits it while pages are edited. Members never load it. */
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
