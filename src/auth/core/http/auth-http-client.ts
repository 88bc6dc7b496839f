import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import type { Observable } from 'rxjs';
import type { AuthResponse, PostOptions } from '../store/auth-response';
import { NativeHttpClient } from './native-http';

/** Posts through the phone's own client inside the phone app, and through the app's HTTP client in a browser. */
@Injectable({ providedIn: 'root' })
export class AuthHttpClient {
  private readonly http = inject(HttpClient);
  private readonly native = Capacitor.isNativePlatform() ? inject(NativeHttpClient) : undefined;

  post<T>(url: string, body: unknown, options: PostOptions = {}): Observable<AuthResponse<T>> {
    return this.native?.post<T>(url, body, options) ?? this.http.post<T>(url, body, { ...options, observe: 'response' });
  }
}
