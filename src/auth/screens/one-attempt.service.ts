import { inject, Injectable } from '@angular/core';
import { LoaderService } from '~/mobile-platform';

/** Lets one attempt run at a time: a wrong password that is sent by two taps counts twice towards the lockout. */
@Injectable({ providedIn: 'root' })
export class OneAttempt {
  private readonly loader = inject(LoaderService);
  private isRunning = false;

  /** Does nothing while the loader is up: an attempt may leave it up for what follows, and counts as running until that has ended. */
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
