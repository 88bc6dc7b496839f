export * from './control';
export * from './equal-heights';
export * from './password-mask';
export * from './slide-height';
export * from './window-events';
export * from './tabs';
