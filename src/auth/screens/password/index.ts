export { newPasswordForm, type NewPasswordForm } from './new-password-form';
export * from './new-password.module';
export * from './solvance-password.module';
