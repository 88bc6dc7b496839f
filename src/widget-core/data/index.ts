export * from './bindable-form-control';
export * from './bindings';
export * from './bound-controls';
export * from './custom-methods.service';
export * from './data-manager.service';
export { compileExpression, looksSame, type Expression } from './expression';
export * from './external-manager.service';
export { FormStatus, FORM_CONTROL_STATE_KEYS, INITIAL_FORM_STATE, type ControlState, type FormState } from './form-state';
