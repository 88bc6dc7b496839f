export * from './position-finder';
export * from './position.service';
