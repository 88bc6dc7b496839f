export * from './drag';
export * from './pointer-position';
