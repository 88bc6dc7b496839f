export * from './contact-set';
