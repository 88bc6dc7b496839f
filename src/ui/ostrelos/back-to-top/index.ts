export * from './back-to-top.component';
export * from './back-to-top.module';
