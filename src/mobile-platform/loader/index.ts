export * from './loader.service';
