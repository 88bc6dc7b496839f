export * from './secure-storage.service';
