/*
 * Gives callers elements with which to mark content for the navigation: horizontal, header and
 * sub-header content. Each only projects what it holds and adds no class or style, so the places
 * are told apart by the component or its element name.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

// Each component marks the content for one place in the rail.

@Component({
  selector: 'ostrel-app-nav-horizontal-content',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrAppNavHorizontalContentComponent {}

@Component({
  selector: 'ostrel-app-nav-header-content',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrAppNavHeaderContentComponent {}

@Component({
  selector: 'ostrel-sub-header',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrSubHeaderComponent {}
