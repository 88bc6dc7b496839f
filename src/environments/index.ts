export { environment } from './environment';
export { APP_AUTH_CONFIG } from './auth.config';
