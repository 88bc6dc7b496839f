export * from './faq.facade';
export * from './faq.module';
export * from './faq.service';
export { FaqActions, type FaqCategory, type FaqItem } from './faq.store';
