import type { FormControl } from '@angular/forms';
import { mergeDateAndTime } from '~/util';

/**
 * The instant that two fields for day and time stand for. A stored instant is kept until one of them is changed: the phone may
 * have moved to another time zone since they were filled.
 */
export function pickedInstant(date: FormControl<string>, time: FormControl<string>, stored = ''): string {
  return stored && date.pristine && time.pristine ? stored : mergeDateAndTime(date.value, time.value, stored);
}
