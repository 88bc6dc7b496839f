import { FormControl } from '@angular/forms';
import { map, merge, startWith, Subject, switchMap, type Observable } from 'rxjs';
import { FORM_CONTROL_STATE_KEYS, type ControlState } from './form-state';
import { NextTurn } from './next-turn';

/** The form control behind one binding of a block. */
export class BindableFormControl extends FormControl<unknown> {
  private readonly touches$ = new Subject<void>();

  /** The control's state, on the turn after subscribing and after each burst of changes. */
  readonly state$: Observable<ControlState>;

  constructor(turn = new NextTurn()) {
    super(null);
    this.state$ = merge(this.valueChanges, this.statusChanges, this.touches$).pipe(
      startWith(undefined),
      switchMap(() => turn.next$),
      map(() => Object.fromEntries(FORM_CONTROL_STATE_KEYS.map(key => [key, this[key]])) as ControlState),
    );
  }

  override markAsTouched(options?: { onlySelf?: boolean; emitEvent?: boolean }): void {
    super.markAsTouched(options);
    this.touches$.next();
  }
}
