import { FormControl, PristineChangeEvent } from '@angular/forms';
import { Observable } from 'rxjs';
import { FORM_CONTROL_STATE_KEYS, type ControlState } from './form-state';
import { NextTurn } from './next-turn';

/** The form control behind one binding of a block. */
export class BindableFormControl extends FormControl<unknown> {
  /** The control's state, on the turn after subscribing and after each burst of changes. */
  readonly state$: Observable<ControlState>;

  constructor(turn = new NextTurn()) {
    super(null);
    this.state$ = new Observable(subscriber => {
      const tell = (): void =>
        subscriber.next(Object.fromEntries(FORM_CONTROL_STATE_KEYS.map(key => [key, this[key]])) as ControlState);
      turn.add(tell);
      const changes = this.events.subscribe(event => event instanceof PristineChangeEvent || turn.add(tell));
      return () => {
        changes.unsubscribe();
        turn.remove(tell);
      };
    });
  }
}
