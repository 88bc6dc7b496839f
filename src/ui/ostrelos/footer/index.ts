export * from './footer-parts.component';
export * from './footer.component';
export * from './footer.module';
