import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** Styles a table that its owner writes, fills and sorts. */
@Component({
  selector: 'solvance-table',
  standalone: false,
  template: `
    <table [class]="'solvance-table' + className" [class.solvance-table--alternative-font]="alternativeFont === true">
      <ng-content select="[solvance-table-header]" />
      <ng-content select="[solvance-table-body]" />
    </table>
  `,
  styleUrl: './table.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceTableComponent {
  @Input() alternativeFont = false;
  /** Joined to "solvance-table" as it is: "--wide" names a modifier, " wide" a class of its own. */
  @Input() className = '';
}
