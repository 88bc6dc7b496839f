export * from './auth-toast.service';
export * from './toasts.module';
