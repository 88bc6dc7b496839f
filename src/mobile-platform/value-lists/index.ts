export * from './value-list.service';
