import { Component, inject, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nFacadeService, LocalizationService } from '~/mobile-platform';
import { SolvanceButtonModule, SolvanceFormFieldModule, SolvanceInputModule } from '~/ui/solvance';
import { BehaviorSubject } from 'rxjs';
import { FieldsModule } from './fields.module';
import { WheelPickerService } from './wheel-picker';

@Component({
  imports: [FieldsModule, ReactiveFormsModule, SolvanceButtonModule, SolvanceFormFieldModule, SolvanceInputModule],
  // Replaces the service that loads the app's texts from the back end, since the fields need only the language.
  providers: [LocalizationService, { provide: I18nFacadeService, useValue: { currentLanguage$: new BehaviorSubject('en') } }],
  template: `
    <h1>Pickers</h1>
    <solvance-control>
      <solvance-label>Medication</solvance-label>
      <input solvanceInput value="Ibuprofen" />
    </solvance-control>
    <solvance-control>
      <solvance-label>Start date</solvance-label>
      <mp-date-field [formControl]="date" required />
    </solvance-control>
    <solvance-control>
      <solvance-label>Date of birth</solvance-label>
      <mp-date-field [formControl]="birth" max="2001-12-31" />
    </solvance-control>
    <solvance-control>
      <solvance-label>Time</solvance-label>
      <mp-date-field [formControl]="time" presentation="time" />
    </solvance-control>
    <solvance-control>
      <solvance-label>Relationship</solvance-label>
      <app-choice-field [formControl]="relationship" [options]="relationships" placeholder="Select" />
      <solvance-error>Please choose one</solvance-error>
    </solvance-control>
    <solvance-control>
      <solvance-label>Gender</solvance-label>
      <app-choice-field disabled placeholder="Select" />
    </solvance-control>
    <button solvance-button variant="outline" (click)="openWheels()">{{ frequency() }}</button>
  `,
})
export default class FieldsPage {
  private readonly picker = inject(WheelPickerService);

  protected readonly date = new FormControl('');
  protected readonly birth = new FormControl('1990-05-17');
  protected readonly time = new FormControl('15:30');
  protected readonly relationship = new FormControl('', Validators.required);
  protected readonly relationships = ['Partner', 'Parent', 'Child', 'Sibling', 'Friend'].map(text => ({ text, value: text }));
  protected readonly frequency = signal('How often?');

  protected async openWheels(): Promise<void> {
    const counts = Array.from({ length: 14 }, (_, index) => ({ text: `${index + 1}`, value: index + 1 }));
    const units = ['times per day', 'times per week'].map(text => ({ text, value: text }));
    const { role, data } = await this.picker.open<{ count: number; unit: string }>(
      [
        { name: 'count', options: counts, selectedIndex: 2 },
        { name: 'unit', options: units },
      ],
      [
        { text: 'Cancel', role: 'cancel' },
        { text: 'Take as needed', role: 'as-needed' },
        { text: 'OK', role: 'ok' },
      ],
    );
    if (role === 'ok' && data) this.frequency.set(`${data.count} ${data.unit}`);
  }
}
