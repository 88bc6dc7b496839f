export * from './modal-stack';
export * from './modal.directive';
export * from './modal.service';
export * from './overlay.service';
export * from './sheet-controller';
