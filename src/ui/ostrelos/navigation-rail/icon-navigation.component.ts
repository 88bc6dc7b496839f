import { booleanAttribute, ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { KvrRailDirective } from './rail.directive';

/** A rail of icons beside the page or above it. */
@Component({
  selector: 'ostrel-icon-navigation',
  standalone: false,
  templateUrl: './rail.component.html',
  styleUrl: './rail.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrIconNavigationComponent extends KvrRailDirective {
  protected readonly block = 'kvr-c-icon-navigation';

  @Input({ transform: booleanAttribute }) verticalNavigation = true;

  protected override get ownStates(): string[] {
    return this.verticalNavigation ? [] : ['horizontal'];
  }
}
