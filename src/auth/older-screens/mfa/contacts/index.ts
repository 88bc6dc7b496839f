export * from './contact-set';
export * from './sending';
