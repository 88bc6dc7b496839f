/*
 * Three components that render just the content projected into them. The card queries for them by
 * class, so the class alone tells it which section a piece of content belongs to.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

// Each component marks the content for one slot of the card.

@Component({
  selector: 'solvance-card-header',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceCardHeaderComponent {}

@Component({
  selector: 'solvance-card-content',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceCardContentComponent {}

@Component({
  selector: 'solvance-card-footer',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceCardFooterComponent {}
