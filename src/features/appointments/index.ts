export * from './appointments.module';
