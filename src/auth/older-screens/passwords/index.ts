export * from './expired-password.component';
export * from './forgot-password.component';
export * from './lockout.component';
export * from './reset-password.component';
