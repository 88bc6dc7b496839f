export * from './details-header.service';
