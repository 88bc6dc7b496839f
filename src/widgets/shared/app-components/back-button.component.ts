import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { SolvanceIconModule } from 'ostrelos-ui-components/experimental-solvance';
import { PressableDirective } from 'trdx-ostrelos-ui-widget-core';

/** An arrow in the upper left corner. The component around it handles the clicks. */
@Component({
  selector: 'ostrel-app-back-button',
  imports: [SolvanceIconModule],
  template: '<solvance-icon icon="arrow-left" size="small-5" color="on-gradient" ariaHidden="true" />',
  styles: `
    .ostrel-app__back-button {
      position: absolute;
      top: 39px;
      left: 20px;
      cursor: pointer;
    }

    @media (min-width: 768px) {
      .ostrel-app__back-button {
        top: 52px;
        left: 52px;
      }
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ostrel-app__back-button', 'aria-label': 'Back' },
  hostDirectives: [PressableDirective],
})
export class AppBackButtonComponent {}
