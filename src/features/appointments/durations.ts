/** Those to choose from, in hours. */
export const APPOINTMENT_DURATIONS = [0.5, 1, 2, 4];

/** A duration for its text: the number as people say it, and the key of its unit. */
export function describeDuration(hours: number): { count: string; unit: 'hour' | 'hours' } {
  return { count: hours === 0.5 ? '1/2' : `${hours}`, unit: hours > 1 ? 'hours' : 'hour' };
}
