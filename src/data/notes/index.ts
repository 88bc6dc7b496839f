export * from './note';
export * from './notes.facade';
export * from './notes.module';
export * from './notes.service';
