export * from './faq/faq.module';
export * from './help-and-support.module';
export * from './messages/customer-support.module';
export * from './messages/feedback.module';
