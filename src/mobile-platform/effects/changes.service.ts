import { Injectable } from '@angular/core';
import { once } from 'es-toolkit';
import { BehaviorSubject, EMPTY, filter, take, type Observable } from 'rxjs';

/** Knows which changes are on their way to the back end: what is read meanwhile may lack them. */
@Injectable({ providedIn: 'root' })
export class ChangesService {
  private sent = 0;
  private readonly answered$ = new BehaviorSubject(0);

  /** Counts a change that goes out; call what it gives when the change is answered. */
  send(): () => void {
    this.sent++;
    return once(() => this.answered$.next(this.answered$.value + 1));
  }

  /**
   * Call it when a reading begins, and what it gives when that is over: emits as soon as no change is under way any more,
   * but nothing if none has been since.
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
