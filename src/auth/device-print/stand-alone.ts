// The whole device print as one script, for pages outside the app: they find each part under a global name of its own.
import { BrowserDetect } from './browser-detect';
import * as print from './device-print';
import * as dom from './dom-data-collection';
import * as fingerPrint from './finger-print';
import * as forms from './forms';
import * as location from './location-collectors';
import * as proxy from './proxy-collector';
import * as random from './random';
import * as text from './text';
import * as timer from './timer';
import * as timestamps from './timestamp-collector';
import * as events from './ui-event-collector';

const detected = new BrowserDetect(navigator);
detected.init();

const names = {
  ...print,
  ...dom,
  ...fingerPrint,
  ...forms,
  ...location,
  ...proxy,
  ...random,
  ...text,
  ...timer,
  ...timestamps,
  ...events,
  BrowserDetect: detected,
  activeXDetect: (id: string) => fingerPrint.activeXDetect(document.body as object, id),
  decode_deviceprint: () => print.add_deviceprint(),
  startsWith: (whole: string, start: string) => whole.startsWith(start),
  debug: () => undefined,
  // Getters, since these values change with each collection.
  get geoLocator() {
    return location.geoLocator;
  },
  get geoLocatorStatus() {
    return location.geoLocatorStatus;
  },
};
Object.defineProperties(globalThis, Object.getOwnPropertyDescriptors(names));

Object.assign(Date.prototype, {
  deviceprint_stdTimezoneOffset(this: Date) {
    return fingerPrint.standardOffset(this);
  },
  deviceprint_dst(this: Date) {
    return fingerPrint.isSummerTime(this);
  },
});
