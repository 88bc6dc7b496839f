export * from './auth-modal.service';
export * from './dialogs.module';
