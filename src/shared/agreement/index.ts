export * from './agreement.component';
export * from './agreement.module';
