import { ChangeDetectionStrategy, Component, EventEmitter, Output } from '@angular/core';

/** The notice that a page shows when its data could not be loaded, with a button to try again. */
@Component({
  selector: 'app-load-failed',
  standalone: false,
  template: `
    <p solvanceType="title-3">{{ 'something-went-wrong' | i18n }}</p>
    <button solvance-button type="button" variant="outline" solvanceSize="medium" (click)="tryAgain.emit()">
      {{ 'try-again' | i18n }}
    </button>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--medium-2) var(--small-5);
      text-align: center;
    }

    p {
      margin: 0 0 var(--small-5);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'alert' },
})
export class LoadFailedComponent {
  @Output() readonly tryAgain = new EventEmitter<void>();
}
