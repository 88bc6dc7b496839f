import { Injectable } from '@angular/core';
import { Subject, type Subscription } from 'rxjs';

/** Tells all accordions which of them was clicked, so that the others of its group close. */
@Injectable()
export class KvrAccordionClickService<Accordion = unknown> {
  private readonly clicks = new Subject<Accordion>();

  subscribe(next: (accordion: Accordion) => void, error?: (error: unknown) => void, complete?: () => void): Subscription {
    return this.clicks.subscribe({ next, error, complete });
  }

  next(accordion: Accordion): void {
    this.clicks.next(accordion);
  }
}
