import { ChangeDetectionStrategy, Component, inject, Input, type OnInit, signal, ViewEncapsulation } from '@angular/core';
import { IonPicker } from '@ionic/angular/ion-picker';
import { IonPickerColumn } from '@ionic/angular/ion-picker-column';
import { IonPickerColumnOption } from '@ionic/angular/ion-picker-column-option';
import { SheetController } from '~/ui/core';
import { SolvanceButtonModule } from '~/ui/solvance';
import type { Choice } from '../choice-field';

export interface Wheel {
  name: string;
  options: Choice[];
  selectedIndex?: number;
}

export interface WheelPickerButton {
  text: string;
  /** Given as the result to whoever has opened the picker. */
  role: string;
}

/** Wheels side by side, with buttons below them. `WheelPickerService` opens it. */
@Component({
  selector: 'app-wheel-picker',
  imports: [IonPicker, IonPickerColumn, IonPickerColumnOption, SolvanceButtonModule],
  template: `
    <ion-picker>
      @for (wheel of wheels; track wheel.name) {
        <!-- With this class, Ionic's focus trap leads Tab from the last button back to the wheels. -->
        <ion-picker-column
          class="wheel-picker__wheel ion-focusable"
          [attr.aria-label]="label()"
          [value]="chosen[wheel.name]"
          (ionChange)="chosen[wheel.name] = $any($event).detail.value"
        >
          @for (option of wheel.options; track $index) {
            <ion-picker-column-option [value]="$index">
              <div class="wheel-picker__option">{{ option.text }}</div>
            </ion-picker-column-option>
          }
        </ion-picker-column>
      }
    </ion-picker>
    <div class="picker-sheet__buttons wheel-picker__buttons">
      @for (button of buttons; track button.role) {
        <button solvance-button type="button" variant="text" (click)="close(button.role)">{{ button.text }}</button>
      }
    </div>
  `,
  styleUrl: './wheel-picker.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WheelPickerComponent implements OnInit {
  private readonly modals = inject(SheetController);

  @Input() wheels: Wheel[] = [];
  @Input() buttons: WheelPickerButton[] = [];
  /** Of the field, for those who can't see it. */
  @Input() name?: string;

  /** The index of the chosen option, by the name of the wheel. */
  protected chosen: Record<string, number> = {};
  protected readonly label = signal<string | undefined>(undefined);

  ngOnInit(): void {
    // The kit's wheels miss a name that they get while they are being put in the page.
    setTimeout(() => this.label.set(this.name));
    this.chosen = Object.fromEntries(this.wheels.map(({ name, selectedIndex = 0 }) => [name, selectedIndex]));
  }

  protected close(role: string): void {
    const values = this.wheels.map(({ name, options }) => [name, options[this.chosen[name]]?.value]);
    void this.modals.dismiss(Object.fromEntries(values), role);
  }
}
