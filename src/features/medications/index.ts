export * from './medications.module';
