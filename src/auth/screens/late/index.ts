export * from './late-dialogs.service';
export * from './late-toasts.service';
