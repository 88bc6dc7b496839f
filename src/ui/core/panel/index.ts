export * from './float-beside';
export * from './panel.directive';
