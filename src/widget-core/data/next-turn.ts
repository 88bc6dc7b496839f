/** Gathers what is to happen on the next turn of the event loop, so that a page of many controls wakes the app once. */
export class NextTurn {
  private waiting?: Set<() => void>;

  /** Runs the task once, however often it is asked for until then. */
  add(task: () => void): void {
    (this.waiting ??= this.start()).add(task);
  }

  remove(task: () => void): void {
    this.waiting?.delete(task);
  }

  private start(): Set<() => void> {
    const tasks = new Set<() => void>();
    setTimeout(() => {
      this.waiting = undefined;
      tasks.forEach(task => task());
    });
    return tasks;
  }
}
