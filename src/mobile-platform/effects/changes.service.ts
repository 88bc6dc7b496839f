import { Injectable } from '@angular/core';
import { BehaviorSubject, debounceTime, EMPTY, filter, take, type Observable } from 'rxjs';

/** Knows which changes are on their way to the back end: data that is loaded meanwhile may lack them. */
@Injectable({ providedIn: 'root' })
export class ChangesService {
  private sent = 0;
  private readonly underWay$ = new BehaviorSubject<{ feature: string }[]>([]);

  /** Counts a change that is being sent. The function that it gives is to be called once the change is answered. */
  send(feature: string): () => void {
    const change = { feature };
    this.sent++;
    this.underWay$.next([...this.underWay$.value, change]);
    return () => this.underWay$.next(this.underWay$.value.filter(other => other !== change));
  }

  /**
   * To be called when loading data begins, and the function that it gives when loading ends: that emits as soon as no change is
   * under way any more, but nothing if there was no change since the beginning.
   */
  watch(): () => Observable<unknown> {
    const before = this.sent - this.underWay$.value.length;
    return () =>
      this.sent === before
        ? EMPTY
        : this.underWay$.pipe(
            filter(changes => !changes.length),
            take(1),
          );
  }

  areUnderWay(feature: string): boolean {
    return this.underWay$.value.some(change => change.feature === feature);
  }

  /** Emits once, as soon as no change of this feature is under way any more. */
  settled$(feature: string): Observable<unknown> {
    return this.underWay$.pipe(
      // An answer comes before the store holds it, and before the next change of a queue is sent.
      debounceTime(0),
      filter(() => !this.areUnderWay(feature)),
      take(1),
    );
  }
}
