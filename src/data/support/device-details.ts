import Bowser from 'bowser';
import { escape } from 'es-toolkit';

/** Describes the member's device in an HTML text, for the people at customer support. */
export function deviceDetails(userAgent = navigator.userAgent): string {
  const device = Bowser.getParser(userAgent);
  const details = {
    Browser: device.getBrowserName(),
    'Browser version': device.getBrowserVersion(),
    Device: device.getPlatform().model,
    'Device type': device.getPlatformType(),
    Orientation: matchMedia('(orientation: portrait)').matches ? 'portrait' : 'landscape',
    OS: device.getOSName(),
    'OS version': device.getOSVersion(),
    'User agent': userAgent,
  };
  const indent = '&nbsp;'.repeat(4);
  const lines = Object.entries(details).map(([name, value]) => `<span>${name}: ${escape(value ?? '')}</span>`);
  return `<p>${indent}${lines.join(`<br />${indent}`)}</p>`;
}
