import { ChangeDetectionStrategy, Component, ElementRef, inject, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { merge } from 'rxjs';
import { placesOf, taps } from '~/ui/core';
import { KvrClickService, KvrTouchService } from '../foundation';
import { KvrDrawerContainerComponent } from './drawer-container.component';

/** What the panel of a drawer shows. A click or tap beside the panel closes it. */
@Component({
  selector: 'ostrel-drawer',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrDrawerComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly container = inject(KvrDrawerContainerComponent);
  private lastToggle = -Infinity;

  constructor() {
    merge(inject(KvrClickService).clickObservable$, taps(inject(KvrTouchService)))
      .pipe(takeUntilDestroyed())
      .subscribe(event => this.leaveBy(event));
  }

  toggleDrawer(): void {
    // The click that opened the drawer goes on to the window, where it would count as a click outside and close it.
    if (performance.now() - this.lastToggle < 100) return;
    this.lastToggle = performance.now();
    this.container.toggleDrawer();
  }

  private leaveBy(event: Event): void {
    const { _drawerOpen, ignoreOutsideClicks } = this.container;
    // Looks at the event's path, since a click handler may have removed the target from the page.
    const path = placesOf(event);
    if (!_drawerOpen || ignoreOutsideClicks || path.includes(this.host.parentElement!)) return;
    // The click that follows a tap would hit the element beneath the backdrop, which is gone by then.
    if (event.type === 'touchend' && (path[0] as Element).matches('.kvr-u-backdrop')) event.preventDefault();
    this.toggleDrawer();
  }
}

/** The page beside the drawer. */
@Component({
  selector: 'ostrel-drawer-content',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrDrawerContentComponent {}
