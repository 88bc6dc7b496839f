export * from './maintenance.interceptor';
export * from './maintenance.service';
