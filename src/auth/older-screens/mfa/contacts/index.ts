export * from './contact-set';
export * from './missing-country-codes';
