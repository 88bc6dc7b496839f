/** Counts milliseconds from its making, or from its last start. */
export class Timer {
  startTime = Date.now();

  start(): void {
    this.startTime = Date.now();
  }

  duration(): number {
    return Date.now() - this.startTime;
  }
}

/** The moment in milliseconds since 1970. */
export const getTimestampInMillis = (time: Date | number): number => (time instanceof Date ? time.getTime() : time);

/** The moment's milliseconds, shifted as if the local clock showed UTC. */
export const convertTimestampToGMT = (time: Date | number): number =>
  getTimestampInMillis(time) + new Date(time).getTimezoneOffset() * 60_000;
