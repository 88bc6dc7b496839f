import { Location } from '@angular/common';
import { DestroyRef, inject, Injectable, signal } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { Phone } from '~/device';
import { ContactMethodStep } from '../config';

/** The two steps of the code page. Every way to go back leads from the second step to the first, not out of the sign-in. */
@Injectable()
export class CodeSteps {
  private readonly location = inject(Location);
  private readonly isPhoneApp = inject(Phone).isPhoneApp;
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  /** Whether a swipe steps back on the pages before and after this one. */
  private swipes = false;
  private readonly step = signal(ContactMethodStep.SelectContact);

  readonly current = this.step.asReadonly();

  constructor() {
    const history = this.location.subscribe(({ state }) => this.show(state?.step ?? ContactMethodStep.SelectContact));
    inject(DestroyRef).onDestroy(() => {
      history.unsubscribe();
      this.show(ContactMethodStep.SelectContact);
    });
  }

  forward(): void {
    const step = ContactMethodStep.SubmitCode;
    if (!this.isPhoneApp && this.step() !== step) this.location.go(this.location.path(), '', { step });
    this.show(step);
  }

  back(): void {
    if (this.isPhoneApp) this.show(ContactMethodStep.SelectContact);
    else this.location.back();
  }

  private show(step: ContactMethodStep): void {
    if (this.step() === step) return;
    this.step.set(step);
    if (!this.outlet) return;
    // Switches the swipe off in the second step, since it would lead out of the page.
    if (step === ContactMethodStep.SubmitCode) this.swipes = !!this.outlet.nativeEl.swipeGesture;
    this.outlet.swipeGesture = this.swipes && step === ContactMethodStep.SelectContact;
  }
}
