import { inject, Injectable, InjectionToken, NgModule, type ModuleWithProviders } from '@angular/core';
import type { ToastOptions } from '@ionic/core/components';
import { type Observable, takeUntil } from 'rxjs';
import { lateService } from '../late';

export const TOAST_OPTIONS = new InjectionToken<ToastOptions>('toast_options', { providedIn: 'root', factory: () => ({}) });

interface NoticeOptions extends ToastOptions {
  /** Takes the notice down as soon as it emits. */
  until$?: Observable<unknown>;
}

/** Equal notices within this time, in milliseconds, count as one. */
const together = 500;

/** Short notices at the top of the screen, one after the other. */
@Injectable({ providedIn: 'root' })
export class ToastService {
  private readonly controller = lateService(() =>
    import('@ionic/angular/toast-controller').then(({ ToastController }) => ToastController),
  );
  private readonly defaults: ToastOptions = { duration: 2000, position: 'top', ...inject(TOAST_OPTIONS) };

  /** The notices on screen and those that wait, by message. An equal one replaces them, so that it is seen and read out again. */
  private readonly notices = new Map<unknown, { repeat: () => void }>();
  private turn = Promise.resolve();

  /** Whether notices can be drawn, once that is known: their code comes late. */
  canDraw(): Promise<boolean> {
    return this.controller().then(
      () => true,
      () => false,
    );
  }

  success(message: string, options?: NoticeOptions): Promise<void> {
    return this.show({ ...options, message, color: 'success' });
  }

  warning(message: string, options?: NoticeOptions): Promise<void> {
    return this.show({ ...options, message, color: 'secondary' });
  }

  error(message: string, options?: NoticeOptions): Promise<void> {
    return this.show({ ...options, message, color: 'danger' });
  }

  /** Resolves once the toast is made, which may then still wait for its turn. */
  private async show({ until$, ...given }: NoticeOptions): Promise<void> {
    const options = { ...this.defaults, ...given };
    const { message, duration } = options;
    const equal = this.notices.get(message);
    if (equal) return equal.repeat();

    let asked = Date.now();
    let onScreen: HTMLIonToastElement | undefined;
    let isRepeated = false;
    const repeat = (): void => {
      if (!onScreen || !duration || Date.now() - asked < together) return;
      asked = Date.now();
      isRepeated = true;
      void onScreen.dismiss();
    };
    this.notices.set(message, { repeat });

    const make = (): Promise<HTMLIonToastElement> => this.controller().then(toasts => toasts.create(options));
    const appear = async (toast: HTMLIonToastElement): Promise<void> => {
      isRepeated = false;
      const left = toast.onDidDismiss();
      void toast.onWillDismiss().then(() => isRepeated || this.notices.delete(message));
      await toast.present();
      onScreen = toast;
      until$?.pipe(takeUntil(left)).subscribe(() => void toast.dismiss());
      await left;
      if (isRepeated) await appear(await make());
    };
    const made = make();
    const gone = this.turn
      .then(() => made)
      .then(appear)
      .catch(() => void this.notices.delete(message));
    // The next notices don't wait for one without a duration, which stays until somebody closes it.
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
