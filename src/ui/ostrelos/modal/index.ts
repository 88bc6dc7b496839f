export * from './modal-parts.component';
export * from './modal.component';
export * from './modal.module';
export * from './modal.service';
export * from './overlay.service';
