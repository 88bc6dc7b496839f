import { inject, Injectable } from '@angular/core';
import { LoaderService, ToastService } from '~/mobile-platform';
import { MAINTENANCE_ERROR } from '~/util';

/** Runs what a button of the registration asks for, under the loader. However it ends, the loader goes. */
@Injectable({ providedIn: 'root' })
export class RegistrationAttempt {
  private readonly loader = inject(LoaderService);
  private readonly toasts = inject(ToastService);

  /** A failure is told in a toast, unless the maintenance overlay tells it already. */
  async run(steps: () => Promise<void>, describe = (error: unknown) => (error as Error).message): Promise<void> {
    this.loader.show();
    try {
      await steps();
    } catch (error) {
      if (error !== MAINTENANCE_ERROR) void this.toasts.error(describe(error));
    } finally {
      await this.loader.hide();
    }
  }
}
