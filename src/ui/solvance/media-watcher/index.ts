export * from './media-query-watcher.service';
