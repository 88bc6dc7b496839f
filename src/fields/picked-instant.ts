import type { FormControl } from '@angular/forms';
import { mergeDateAndTime } from '~/util';

/**
 * The instant that a field for the day and one for the time pick. A stored one stays until either of them is picked anew: the phone
 * may have come to another time zone since they were filled.
 */
export function pickedInstant(date: FormControl<string>, time: FormControl<string>, stored = ''): string {
  return stored && date.pristine && time.pristine ? stored : mergeDateAndTime(date.value, time.value, stored);
}
