import type { HttpResponse } from '@angular/common/http';

/** What the phone's own client tells of an answer, and the app's HTTP client as well. */
export type AuthResponse<T> = Pick<HttpResponse<T>, 'body' | 'status'>;

export interface PostOptions {
  withCredentials?: boolean;
  headers?: Record<string, string>;
}
