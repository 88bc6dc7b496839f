export type * from './wheel-picker.component';
export * from './wheel-picker.service';
