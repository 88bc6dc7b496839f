export * from './toast-button.component';
export * from './toast.component';
export * from './toast.module';
export * from './toast.service';
