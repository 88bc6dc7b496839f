export * from './pressable.directive';
