import type { CDPSession } from '@vitest/browser-playwright';
import { cdp } from 'vitest/browser';

/** Takes the browser to another time zone until the end of the test. */
export async function moveTo(timeZone: string): Promise<void> {
  const fly = (timezoneId: string) => (cdp() as CDPSession).send('Emulation.setTimezoneOverride', { timezoneId });
  await fly(timeZone);
  onTestFinished(async () => void (await fly('')));
}
