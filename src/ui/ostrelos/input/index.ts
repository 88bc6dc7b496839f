export * from './autofill.directive';
export * from './input.directive';
export * from './input.module';
export * from './password-redaction.directive';
