/** Gathers what is to happen on the next turn of the event loop, so that a page of many controls wakes the app once. */
export class NextTurn {
  private waiting?: Set<() => void>;
  private isRunning = false;

  /** Counts the turns. One that nothing but the turn before has led to comes right after it, any other leaves a gap. */
  count = 0;

  /** Tells that something new has happened: what follows from it doesn't follow from the turns before. */
  interrupt(): void {
    this.count += 2;
  }

  /** Runs the task once, however often it is asked for until then. */
  add(task: () => void): void {
    (this.waiting ??= this.start()).add(task);
  }

  remove(task: () => void): void {
    this.waiting?.delete(task);
  }

  private start(): Set<() => void> {
    const tasks = new Set<() => void>();
    if (!this.isRunning) this.interrupt();
    setTimeout(() => {
      this.waiting = undefined;
      this.count++;
      this.isRunning = true;
      try {
        tasks.forEach(task => task());
      } finally {
        this.isRunning = false;
      }
    });
    return tasks;
  }
}

/** The changes of one value that lead to each other: directly, or each from one turn to the next. */
export class ChainOfChanges {
  private length = 0;
  private timesGrown = 0;
  private turn = 0;
  private isChanging = false;

  constructor(private readonly turns: NextTurn) {}

  /**
   * Makes a change, unless ten others have led to it: then there would be no end. Tells whether it did.
   * A value that holds the one before can be twice as long each time, and is stopped before the phone has no room for it.
   */
  add(change: () => void, isGrowing: () => boolean): boolean {
    const { count } = this.turns;
    const isLedTo = this.isChanging || count === this.turn + 1;
    if (isLedTo) this.length++;
    else if (count !== this.turn) this.length = 1;
    this.timesGrown = (isLedTo || count === this.turn) && isGrowing() ? this.timesGrown + 1 : 0;
    this.turn = count;
    if (this.length > 10 || this.timesGrown > 2) return false;

    const wasChanging = this.isChanging;
    this.isChanging = true;
    change();
    this.isChanging = wasChanging;
    return true;
  }
}
