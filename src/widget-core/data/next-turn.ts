import { Observable } from 'rxjs';

/** Gathers what is to happen on the next turn of the event loop, so that a page of many controls wakes the app once. */
export class NextTurn {
  private waiting?: Set<() => void>;

  /** Yields once, on the next turn. Whoever stops listening before is forgotten. */
  readonly next$ = new Observable<void>(subscriber => {
    const waiting = (this.waiting ??= this.start());
    const task = (): void => {
      subscriber.next();
      subscriber.complete();
    };
    waiting.add(task);
    return () => waiting.delete(task);
  });

  private start(): Set<() => void> {
    const tasks = new Set<() => void>();
    setTimeout(() => {
      this.waiting = undefined;
      tasks.forEach(task => task());
    });
    return tasks;
  }
}
