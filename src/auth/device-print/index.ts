import { encode_deviceprint } from './device-print';
import { detectFields, DomDataCollection } from './dom-data-collection';
import { getGeolocationStruct, startCollection, stopCollection } from './location-collectors';
import { ProxyCollector } from './proxy-collector';
import { TimestampCollector } from './timestamp-collector';
import { UIEventCollector } from './ui-event-collector';

export { add_deviceprint, encode_deviceprint } from './device-print';
export * from './forms';

// Globals for the sign-in library, which calls `encode_deviceprint` on any page that has it, and for pages that collect more.
Object.assign(globalThis, {
  encode_deviceprint,
  detectFields,
  DomDataCollection,
  getGeolocationStruct,
  ProxyCollector,
  startCollection,
  stopCollection,
  TimestampCollector,
  UIEventCollector,
});
