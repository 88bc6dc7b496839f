import { Injectable } from '@angular/core';
import { once } from 'es-toolkit';
import { BehaviorSubject, EMPTY, filter, take, type Observable } from 'rxjs';

/** Knows which changes are on their way to the back end: data that is loaded meanwhile may lack them. */
@Injectable({ providedIn: 'root' })
export class ChangesService {
  private sent = 0;
  private readonly answered$ = new BehaviorSubject(0);

  /** Counts a change that is being sent. The function that it gives is to be called once the change is answered. */
  send(): () => void {
    this.sent++;
    return once(() => this.answered$.next(this.answered$.value + 1));
  }

  /**
   * To be called when loading data begins, and the function that it gives when loading ends: that emits as soon as no change is
   * under way any more, but nothing if there was no change since the beginning.
   */
  watch(): () => Observable<unknown> {
    const before = this.answered$.value;
    return () =>
      this.sent === before
        ? EMPTY
        : this.answered$.pipe(
            filter(answered => answered === this.sent),
            take(1),
          );
  }
}
