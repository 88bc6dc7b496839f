export * from './clinics.module';
