export * from './auth-modal.service';
export * from './auth-toast.service';
export * from './dialogs.module';
