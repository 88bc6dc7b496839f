export * from './preview-block.component';
export * from './preview-content-field.component';
export * from './preview-header.component';
export * from './preview-item.component';
export * from './preview-member-profile.component';
export * from './preview.module';
