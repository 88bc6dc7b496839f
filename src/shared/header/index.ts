export * from './header.service';
