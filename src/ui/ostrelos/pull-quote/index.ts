export * from './pull-quote.component';
export * from './pull-quote.module';
