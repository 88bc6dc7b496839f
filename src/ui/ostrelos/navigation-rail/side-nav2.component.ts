import { ChangeDetectionStrategy, Component, Input, type OnInit, ViewEncapsulation } from '@angular/core';
import { processNavigationItems } from './navigation-item';
import { KvrRailDirective } from './rail.directive';

/** The vertical `ostrel-app-nav` under its former name. */
@Component({
  selector: 'ostrel-side-nav2',
  standalone: false,
  templateUrl: './rail.component.html',
  styleUrl: './rail.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrSideNav2Component extends KvrRailDirective implements OnInit {
  static readonly processNavigationItems = processNavigationItems;

  protected readonly block = 'kvr-c-side-nav2';
  protected readonly verticalNavigation = true;

  /** Has no effect; existing callers still set it. */
  @Input() subHeaderActive = false;

  ngOnInit(): void {
    console.warn(`ostrel-side-nav2 has been renamed to ostrel-app-nav.
    the ostrel-side-nav2 selector will be removed in the next major release.`);
  }
}
