export * from './shape.component';
export * from './shape.module';
