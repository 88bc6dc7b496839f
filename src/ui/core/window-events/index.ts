export * from './click-places';
export * from './window-events';
