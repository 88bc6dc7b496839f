import { inject, Injectable, InjectionToken, NgModule, type ModuleWithProviders } from '@angular/core';
import type { ToastOptions } from '@ionic/core/components';
import { lateService } from '../late';

export const TOAST_OPTIONS = new InjectionToken<ToastOptions>('toast_options', { providedIn: 'root', factory: () => ({}) });

/** Short notices at the top of the screen. */
@Injectable({ providedIn: 'root' })
export class ToastService {
  private readonly controller = lateService(() =>
    import('@ionic/angular/toast-controller').then(({ ToastController }) => ToastController),
  );
  private readonly defaults: ToastOptions = { duration: 2000, position: 'top', ...inject(TOAST_OPTIONS) };

  success(message: string, options?: ToastOptions): Promise<void> {
    return this.show({ ...options, message, color: 'success' });
  }

  warning(message: string, options?: ToastOptions): Promise<void> {
    return this.show({ ...options, message, color: 'secondary' });
  }

  error(message: string, options?: ToastOptions): Promise<void> {
    return this.show({ ...options, message, color: 'danger' });
  }

  private async show(options: ToastOptions): Promise<void> {
    const toast = await (await this.controller()).create({ ...this.defaults, ...options });
    void toast.present();
  }
}

@NgModule()
export class ToastModule {
  static forRoot(options: ToastOptions = {}): ModuleWithProviders<ToastModule> {
    return { ngModule: ToastModule, providers: [{ provide: TOAST_OPTIONS, useValue: options }] };
  }
}
