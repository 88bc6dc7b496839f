export * from './group-companies';
