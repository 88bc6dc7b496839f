import { DOCUMENT, inject, Injectable } from '@angular/core';
import { BehaviorSubject, EMPTY, fromEvent, map, switchMap, type Observable } from 'rxjs';
import type { Current } from '../data';

/** Switches pages between use and editing. */
@Injectable()
export class QuarlConfigService {
  private readonly document = inject(DOCUMENT);
  private readonly mode$ = new BehaviorSubject(false);

  readonly editMode$: Current<boolean> = this.mode$;
  readonly previewMode$ = this.editMode$;

  /** Where the pointer is, while a page is edited. */
  readonly hoverEvents$: Observable<{ x: number; y: number }> = this.editMode$.pipe(
    switchMap(editing => (editing ? fromEvent<PointerEvent>(this.document, 'pointermove') : EMPTY)),
    map(({ clientX, clientY }) => ({ x: clientX, y: clientY })),
  );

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
