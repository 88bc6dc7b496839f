export * from './float-beside';
export * from './float.directive';
export * from './panel.directive';
