export * from './section.component';
export * from './section.module';
