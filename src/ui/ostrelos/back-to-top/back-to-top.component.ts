/*
 * Watches the scroll position of the page and shows a button once it passes a limit. Scroll events
 * are handled outside Angular's zone and reduced to a visible-or-not answer, and only a changed
 * answer enters the zone to update the view. A click resets the position, which causes a scroll
 * event of its own and so hides the button by the same path.
 */
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  inject,
  Input,
  NgZone,
  type OnDestroy,
  type OnInit,
} from '@angular/core';
import { debounceTime, distinctUntilChanged, fromEvent, map, type Subscription } from 'rxjs';
import { KvrWindowRef } from '../foundation';

/** A round button that brings a scrolled page back to its top. */
@Component({
  selector: 'ostrel-back-to-top',
  standalone: false,
  template: `
    <div
      class="kvr-c-back-to-top"
      [class.kvr-c-back-to-top--visible]="navigationButton"
      [class.kvr-c-back-to-top--hidden]="!navigationButton"
    >
      <div class="kvr-c-icon--circle" uiPressable [class]="circleClasses" [title]="titleText" (click)="navigateTop()">
        <ostrel-icon icon="arrow_upward" theme="white" size="lg" [alt]="titleText" />
      </div>
    </div>
  `,
  styleUrl: './back-to-top.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [KvrWindowRef],
})
export class KvrBackToTopComponent implements OnInit, OnDestroy {
  private readonly window = inject(KvrWindowRef).nativeWindow;
  private readonly zone = inject(NgZone);
  private readonly changes = inject(ChangeDetectorRef);
  /**
   * Set in `ngOnInit`, hence optional until then.
   */
  private scrolls?: Subscription;

  @Input() theme = 'primary-alt';
  @Input() size = 'lg';
  @Input() titleText = 'Back to Top';
  /** How many pixels the page may be scrolled before the button shows. */
  @Input() showAtTopOffset = 20;

  /**
   * Stays false until a scroll event has been handled, even if the page starts out scrolled.
   */
  navigationButton = false;

  ngOnInit(): void {
    // Scrolling needs change detection only when the button appears or disappears.
    this.zone.runOutsideAngular(() => {
      // The position is read only after 100 ms without scrolling. The first result always passes
      // `distinctUntilChanged`, later ones only when they differ.
      this.scrolls = fromEvent(this.window, 'scroll')
        .pipe(
          debounceTime(100),
          map(() => this.isNavButtonVisible()),
          distinctUntilChanged(),
        )
        .subscribe(visible =>
          this.zone.run(() => {
            this.navigationButton = visible;
            // With OnPush, setting the field alone would not refresh the view.
            this.changes.markForCheck();
          }),
        );
    });
  }

  ngOnDestroy(): void {
    // Also drops a check that is still waiting in the debounce.
    this.scrolls?.unsubscribe();
  }

  navigateTop(): void {
    // Resets both candidates, as setting the one that does not scroll has no effect.
    for (const element of this.scrollers) element.scrollTop = 0;
  }

  isNavButtonVisible(): boolean {
    // The limit itself does not count: with 20, the button shows from 21 on.
    return this.scrollers.some(({ scrollTop }) => scrollTop > this.showAtTopOffset);
  }

  protected get circleClasses(): string {
    // An empty theme or size leaves out its class instead of producing a bare prefix such as
    // "kvr-t-circle--".
    return `${this.theme && `kvr-t-circle--${this.theme}`} ${this.size && `kvr-c-circle--${this.size}`}`;
  }

  /** Either `body` or `html` scrolls, depending on the page's styles. */
  private get scrollers(): HTMLElement[] {
    const { body, documentElement } = this.window.document;
    return [body, documentElement];
  }
}
