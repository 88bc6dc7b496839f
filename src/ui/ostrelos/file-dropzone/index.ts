export * from './file-dropzone.component';
export * from './file-dropzone.directive';
export * from './file-dropzone.module';
