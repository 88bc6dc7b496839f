import { inject, Injectable, NgZone, type OnDestroy } from '@angular/core';
import { BehaviorSubject, fromEvent, Subscription } from 'rxjs';

/** Scrolls inside one document: to the targets of its links, and back to its top. */
@Injectable()
export class DocumentScrollService implements OnDestroy {
  private readonly zone = inject(NgZone);
  private subs = new Subscription();
  private scrollElement?: HTMLElement;
  private element?: HTMLElement;
  private documentElement?: HTMLElement | null;
  private mainHeight = 0;

  readonly scrolledToBottom$ = new BehaviorSubject(false);

  /** Prepares the document that is on screen now. `element` holds the whole of it. */
  init(scrollElement: HTMLElement, element: HTMLElement): void {
    this.scrollElement = scrollElement;
    this.element = element;
    this.zone.runOutsideAngular(() => this.subs.add(fromEvent(scrollElement, 'scroll').subscribe(() => this.scroll())));
    this.createLinkListeners();
    this.setInitialScrollValues();
  }

  showTopOfDocument(): void {
    this.scrollElement?.scrollTo({ top: 0, left: 0, behavior: 'smooth' });
  }

  scrollTo(target?: Element | null): void {
    if (!target || !this.scrollElement) return;
    const offset = target.getBoundingClientRect().top - this.scrollElement.getBoundingClientRect().top;
    this.scrollElement.scrollTo({ top: this.scrollElement.scrollTop + offset, left: 0, behavior: 'smooth' });
  }

  scroll(): void {
    if (!this.documentElement) return;
    const isAtBottom = this.mainHeight >= Math.floor(this.documentElement.getBoundingClientRect().bottom);
    if (isAtBottom !== this.scrolledToBottom$.value) this.zone.run(() => this.scrolledToBottom$.next(isAtBottom));
  }

  cleanUp(): void {
    this.subs.unsubscribe();
    this.subs = new Subscription();
    this.scrolledToBottom$.next(false);
  }

  ngOnDestroy(): void {
    this.cleanUp();
  }

  private createLinkListeners(): void {
    for (const link of this.element?.querySelectorAll<HTMLElement>('[goto]') ?? []) {
      const follow = (): void => this.scrollTo(this.getElementById(link.getAttribute('goto') ?? ''));
      link.tabIndex = 0;
      link.role = 'link';
      this.subs.add(fromEvent(link, 'click').subscribe(follow));
      this.subs.add(fromEvent<KeyboardEvent>(link, 'keydown').subscribe(({ key }) => key === 'Enter' && follow()));
    }
  }

  private setInitialScrollValues(): void {
    this.documentElement = this.element?.querySelector<HTMLElement>('.document__documents-nested');
    // Measured once: the button that shows at the end takes its room from the scroll area.
    const { top = 0, height = 0 } = this.scrollElement?.getBoundingClientRect() ?? {};
    this.mainHeight = Math.floor(top + height);
  }

  private getElementById(id: string): Element | null {
    // Ids such as "2.1" are no valid selectors until they are escaped.
    return this.element?.querySelector(`#${CSS.escape(id)}`) ?? null;
  }
}
