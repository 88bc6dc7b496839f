import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { LoaderService, ToastService } from '~/mobile-platform';
import { MAINTENANCE_ERROR, watchVisit } from '~/util';
import { OneAttempt } from '../one-attempt.service';

/** Runs the steps behind a button of the registration while the loader is up. */
@Injectable({ providedIn: 'root' })
export class RegistrationAttempt {
  private readonly loader = inject(LoaderService);
  private readonly location = inject(Location);
  private readonly toasts = inject(ToastService);
  private readonly attempt = inject(OneAttempt);

  /**
   * `steps` returns what leads on, which is called unless the member has left the page meanwhile. A failure is shown in a toast,
   * unless the maintenance overlay shows it already.
   */
  run(steps: () => Promise<(() => unknown) | undefined>, describe = (error: unknown) => (error as Error).message): Promise<void> {
    return this.attempt.run(async () => {
      const isHere = watchVisit(this.location);
      this.loader.show();
      try {
        const goOn = await steps();
        if (isHere()) await goOn?.();
      } catch (error) {
        if (isHere() && error !== MAINTENANCE_ERROR) void this.toasts.error(describe(error));
      } finally {
        await this.loader.hide();
      }
    });
  }
}
