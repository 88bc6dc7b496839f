export * from './contact-set';
export * from './country-codes';
