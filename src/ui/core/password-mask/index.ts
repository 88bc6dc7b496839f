export * from './password-mask';
