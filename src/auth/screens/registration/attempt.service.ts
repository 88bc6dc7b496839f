import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { LoaderService, ToastService } from '~/mobile-platform';
import { MAINTENANCE_ERROR, watchVisit } from '~/util';
import { OneAttempt } from '../one-attempt.service';

/** Runs what a button of the registration asks for, under the loader. However it ends, the loader goes. */
@Injectable({ providedIn: 'root' })
export class RegistrationAttempt {
  private readonly loader = inject(LoaderService);
  private readonly location = inject(Location);
  private readonly toasts = inject(ToastService);
  private readonly attempt = inject(OneAttempt);

  /**
   * The steps give the way on, which is not for those who have left the page meanwhile. A failure is told in a toast, unless the
   * maintenance overlay tells it already.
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
