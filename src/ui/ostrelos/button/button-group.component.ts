import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** Joins the buttons inside it into one bar, or one stack on narrow screens. */
@Component({
  selector: 'ostrel-button-group',
  standalone: false,
  template: `
    <div [class]="'kvr-c-button-group ' + customClass + (theme ? ' kvr-t-button-group--' + theme : '')">
      <ng-content />
    </div>
  `,
  styleUrl: './button-group.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrButtonGroupComponent {
  @Input() theme?: string;
  @Input() customClass = '';
}
