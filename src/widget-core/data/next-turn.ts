/** Collects tasks for the next turn of the event loop, so that a page with many controls starts change detection only once. */
export class NextTurn {
  private waiting?: Set<() => void>;
  private isRunning = false;

  /** The number of the turn. It follows directly on the last one if nothing but that turn has led to it; otherwise there is a gap. */
  count = 0;

  /** Leaves a gap in the numbers, since something new has happened that doesn't follow from earlier turns. */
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

/** The changes of one value that cause each other: directly, or each in the turn after the last. */
export class ChainOfChanges {
  private length = 0;
  private timesGrown = 0;
  private turn = 0;
  private isChanging = false;

  constructor(private readonly turns: NextTurn) {}

  /**
   * Makes a change, unless ten others have caused it, since there would be no end. Gives whether the change was made. A value
   * that contains the one before may double each time, and is stopped earlier, before it fills the memory.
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
