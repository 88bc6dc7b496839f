import { encode_deviceprint } from './device-print';

export { add_deviceprint, encode_deviceprint } from './device-print';
export { ProxyCollector } from './finger-print';
export * from './forms';

// The sign-in library takes the print from the page, whoever makes it.
Object.assign(globalThis, { encode_deviceprint });
