import { inject, Injectable } from '@angular/core';
import { LoaderService } from '~/mobile-platform';

/** Lets one attempt run at a time: a wrong password that is sent by two taps counts twice towards the lockout. */
@Injectable({ providedIn: 'root' })
export class OneAttempt {
  private readonly loader = inject(LoaderService);
  private isRunning = false;

  /** An attempt may leave the loader up for what follows. Then it lasts until that has ended, too. */
  async run(steps: () => Promise<void>): Promise<void> {
    if (this.isRunning || this.loader.isUp) return;
    this.isRunning = true;
    try {
      await steps();
    } finally {
      this.isRunning = false;
    }
  }
}
