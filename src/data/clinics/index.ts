export * from './clinic';
export * from './clinics.facade';
export * from './clinics.module';
