export * from './maintenance.component';
export * from './maintenance.interceptor';
export * from './maintenance.service';
