export * from './bindable-form-control';
export * from './bindings';
export * from './bound-controls';
export * from './custom-methods.service';
export * from './data-manager.service';
export * from './expression';
export * from './external-manager.service';
export * from './form-state';
