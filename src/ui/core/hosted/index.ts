export * from './content-host.directive';
export * from './create';
