import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output, ViewEncapsulation } from '@angular/core';
import type { SolvanceSize } from '~/ui/solvance';

/**
 * The foot of a screen with its main button. The button itself takes no taps, the area around it does: it also reacts while the
 * button is drawn as disabled, so that the screen can say what is missing.
 */
@Component({
  selector: 'app-bottom-zone',
  standalone: false,
  template: `
    <div class="tc-c-page-bottom-zone">
      <div [class]="fixed ? 'tc-c-page-bottom-zone__fixed' : 'tc-c-page-bottom-zone__default'">
        <div [routerLink]="buttonRouterLink" tabindex="-1" (click)="buttonClickHandler()">
          @if (showButton) {
            <button
              solvance-button
              type="button"
              variant="basic"
              class="tc-c-page-bottom-zone__button"
              [expand]="true"
              [solvanceSize]="buttonSize"
              [disabled]="buttonDisabled"
            >
              {{ buttonText }}
            </button>
          }
        </div>
        <ng-content />
      </div>
    </div>
  `,
  styleUrl: './bottom-zone.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BottomZoneComponent {
  /** Fixes the zone to the bottom edge of the screen, over its content. */
  @Input() fixed?: boolean;
  @Input() showButton?: boolean;
  @Input() buttonDisabled?: boolean;
  @Input() buttonRouterLink?: string;
  @Input() buttonSize?: SolvanceSize | `${SolvanceSize}`;
  @Input() buttonText?: string;

  @Output() readonly buttonClicked = new EventEmitter<true>();

  protected buttonClickHandler(): void {
    this.buttonClicked.emit(true);
  }
}
