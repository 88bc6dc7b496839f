import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** The main part of a page. */
@Component({
  selector: 'solvance-main',
  standalone: false,
  template: '<main class="solvance-main"><ng-content /></main>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceMainComponent {}
