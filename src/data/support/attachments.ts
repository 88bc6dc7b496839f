import { sumBy } from 'es-toolkit';

/** The length of all pictures in one message, in characters of base64. */
const limit = 10_485_760;

/** Whether one message can't carry all these pictures, given as data URLs. */
export function areTooLarge(pictures: string[]): boolean {
  return sumBy(pictures, picture => picture.length - picture.indexOf(',') - 1) >= limit;
}
