/*
 * Formats a countdown, with minutes that run past 59 instead of turning into hours.
 */
import { Pipe, type PipeTransform } from '@angular/core';

/** Seconds as minutes and seconds: 65 reads 1:05. */
@Pipe({ name: 'timeLeft', standalone: false })
export class TimeLeftPipe implements PipeTransform {
  transform(seconds: number | null): string {
    // Null reads 0:00.
    const left = seconds ?? 0;
    return `${Math.floor(left / 60)}:${String(left % 60).padStart(2, '0')}`;
  }
}
