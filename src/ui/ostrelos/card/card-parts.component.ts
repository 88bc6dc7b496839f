/*
 * Four elements without logic, each of which renders what is put inside it. As `standalone: false`
 * demands, a module declares them, and a template has to import that module to use them. Without
 * view encapsulation, they get no scoping attributes of their own.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

// Each component marks the content for one slot of the card.

@Component({
  selector: 'ostrel-card-header',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrCardHeaderComponent {}

/**
 * Text that stands in the card outside these elements is not shown.
 */
@Component({
  selector: 'ostrel-card-content',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrCardContentComponent {}

@Component({
  selector: 'ostrel-card-footer',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrCardFooterComponent {}

/** Replaces the alert's icon, title and message. */
@Component({
  selector: 'ostrel-card-alert-content',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrCardAlertContentComponent {}
