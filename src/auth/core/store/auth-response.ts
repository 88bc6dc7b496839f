import type { HttpResponse } from '@angular/common/http';

/** The parts of an answer that both HTTP clients give: the phone's own and the app's. */
export type AuthResponse<T> = Pick<HttpResponse<T>, 'body' | 'status'>;

export interface PostOptions {
  withCredentials?: boolean;
  headers?: Record<string, string>;
}
