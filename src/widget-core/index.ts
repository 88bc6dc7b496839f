export * from './blocks';
export * from './data';
export * from './renderer';
export * from './requests';
export * from './util';
export { DateFieldComponent, DateFieldModule, PickerFieldDirective, PickerFieldModule, PickerFrameComponent } from '~/fields';
