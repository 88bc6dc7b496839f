import { inject, Injectable, type OnDestroy, signal } from '@angular/core';
import { interval, startWith, type Subscription } from 'rxjs';
import { SOLVANCE_AUTHENTICATION_CONFIG } from '../config';

const startKey = 'verify_code_start_time';

/** How long the member still has to wait for another code. The wait belongs to the device: it outlasts the screen and the session. */
@Injectable()
export class ResendCodeTimer implements OnDestroy {
  private readonly length = inject(SOLVANCE_AUTHENTICATION_CONFIG).mfa.resendCodeTimer;
  private readonly left = signal(0);
  private ticker?: Subscription;

  /** The wait that is left, in whole seconds; 0 when a code may be requested. */
  readonly remaining = this.left.asReadonly();

  constructor() {
    if (this.isElapsed) this.stop();
    else this.tick();
  }

  ngOnDestroy(): void {
    this.ticker?.unsubscribe();
  }

  /** Starts the wait when a code was asked for. One that is under way goes on. */
  start(): void {
    if (this.isElapsed) localStorage.setItem(startKey, `${Date.now()}`);
    this.tick();
  }

  stop(): void {
    this.ticker?.unsubscribe();
    this.left.set(0);
    localStorage.removeItem(startKey);
  }

  private tick(): void {
    this.ticker?.unsubscribe();
    // Computed from the clock instead of counted, since the phone may have slept in between.
    this.ticker = interval(1000)
      .pipe(startWith(0))
      .subscribe(() => (this.isElapsed ? this.stop() : this.left.set(this.length - this.passed)));
  }

  private get passed(): number {
    return Math.round((Date.now() - Number(localStorage.getItem(startKey))) / 1000);
  }

  /** A start in the future comes from a clock that was wrong, and would lock the member out for long. */
  private get isElapsed(): boolean {
    return !(this.passed >= 0 && this.passed < this.length);
  }
}
