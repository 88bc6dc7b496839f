export * from './document-scroll.service';
export * from './document.component';
export * from './document.module';
