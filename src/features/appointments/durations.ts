/** The durations to choose from, in hours. */
export const APPOINTMENT_DURATIONS = [0.5, 1, 2, 4];

/** The two parts of a duration's text: the number in everyday form, and the key of the unit. */
export function describeDuration(hours: number): { count: string; unit: 'hour' | 'hours' } {
  return { count: hours === 0.5 ? '1/2' : `${hours}`, unit: hours > 1 ? 'hours' : 'hour' };
}
