import { inject, Injectable, InjectionToken, NgModule, type ModuleWithProviders } from '@angular/core';
import type { ToastOptions } from '@ionic/core/components';
import { type Observable, takeUntil } from 'rxjs';
import { lateService } from '../late';

export const TOAST_OPTIONS = new InjectionToken<ToastOptions>('toast_options', { providedIn: 'root', factory: () => ({}) });

interface NoticeOptions extends ToastOptions {
  /** Takes the notice down as soon as it emits. */
  until$?: Observable<unknown>;
}

/** Short notices at the top of the screen, one after the other. */
@Injectable({ providedIn: 'root' })
export class ToastService {
  private readonly controller = lateService(() =>
    import('@ionic/angular/toast-controller').then(({ ToastController }) => ToastController),
  );
  private readonly defaults: ToastOptions = { duration: 2000, position: 'top', ...inject(TOAST_OPTIONS) };

  /** What is on screen or waits for it. */
  private readonly messages = new Set<unknown>();
  private turn = Promise.resolve();

  success(message: string, options?: NoticeOptions): Promise<void> {
    return this.show({ ...options, message, color: 'success' });
  }

  warning(message: string, options?: NoticeOptions): Promise<void> {
    return this.show({ ...options, message, color: 'secondary' });
  }

  error(message: string, options?: NoticeOptions): Promise<void> {
    return this.show({ ...options, message, color: 'danger' });
  }

  /** Done once the toast is made, which may have to wait for its turn. */
  private async show({ until$, ...given }: NoticeOptions): Promise<void> {
    const options = { ...this.defaults, ...given };
    const { message, duration } = options;
    if (this.messages.has(message)) return;
    this.messages.add(message);
    const made = this.controller().then(toasts => toasts.create(options));
    const gone = this.turn
      .then(() => made)
      .then(async toast => {
        const left = toast.onDidDismiss();
        void toast.onWillDismiss().then(() => this.messages.delete(message));
        await toast.present();
        until$?.pipe(takeUntil(left)).subscribe(() => void toast.dismiss());
        await left;
      })
      .catch(() => void this.messages.delete(message));
    // Nobody knows when one goes that stays until it is read.
    if (duration) this.turn = gone;
    await made;
  }
}

@NgModule()
export class ToastModule {
  static forRoot(options: ToastOptions = {}): ModuleWithProviders<ToastModule> {
    return { ngModule: ToastModule, providers: [{ provide: TOAST_OPTIONS, useValue: options }] };
  }
}
