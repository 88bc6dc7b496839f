export * from './modal-dialog.component';
export * from './modal-dialog.model';
export * from './modal-dialog.module';
export * from './modal-dialog.service';
