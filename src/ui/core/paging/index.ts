export * from './move-page';
