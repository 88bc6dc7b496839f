import { MediaMatcher } from '@angular/cdk/layout';
import { inject, Injectable } from '@angular/core';

/** Tells components when the screen becomes as narrow as a phone's, or wider. */
@Injectable({ providedIn: 'root' })
export class SolvanceMediaQueryWatcherService {
  readonly mobileQuery = inject(MediaMatcher).matchMedia('(max-width: 600px)');
  private readonly listeners = new Map<object, EventListener>();

  /** Calls the listener at each change until the component disconnects. Connecting again changes nothing. */
  connect(component: object, listener: EventListener): void {
    if (this.listeners.has(component)) return;
    this.listeners.set(component, listener);
    this.tell('add', listener);
  }

  disconnect(component: object): void {
    const listener = this.listeners.get(component);
    if (!listener) return;
    this.listeners.delete(component);
    this.tell('remove', listener);
  }

  /** Old web views know only `addListener`, and environments without media queries neither method. */
  private tell(what: 'add' | 'remove', listener: EventListener): void {
    const query: Partial<MediaQueryList> = this.mobileQuery;
    if (query.addEventListener) this.mobileQuery[`${what}EventListener`]('change', listener);
    else query[`${what}Listener`]?.(listener);
  }
}
