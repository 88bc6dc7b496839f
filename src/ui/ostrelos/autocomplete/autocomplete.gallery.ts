/*
 * Shows the autocomplete in eight set-ups side by side, so that its looks and modes can be
 * compared on one page. The inputs with local data filter by themselves, while the back-end one
 * hands its text to `search` and gets its rows back later through the `found` signal. The list of
 * medicine names feeds the plain lists, the rows with columns and the simulated search alike.
 */
import { Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { KvrButtonModule } from '../button';
import { KvrAutocompleteModule } from './autocomplete.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

const medicines = ['Amoxicillin', 'Aspirin', 'Atorvastatin', 'Ibuprofen', 'Insulin', 'Metformin', 'Paracetamol', 'Ramipril'];

@Component({
  imports: [KvrAutocompleteModule, KvrButtonModule, ReactiveFormsModule],
  template: `
    <h1>Autocomplete</h1>
    <div style="display: grid; gap: 24px; grid-template-columns: repeat(auto-fill, minmax(280px, 1fr))">
      <ostrel-autocomplete label="Medicine" placeholder="Medicine" required [data]="medicines" [formControl]="medicine" />
      <ostrel-autocomplete
        label="From the back end"
        placeholder="From the back end"
        [isExternalFilter]="true"
        [filteredList]="found()"
        (isChanged)="search($event)"
      >
        <button sticky-action ostrel-button size="sm" type="button">Not in the list</button>
      </ostrel-autocomplete>
      <ostrel-autocomplete
        label="Groups, flags and actions"
        placeholder="Place"
        [immediateListDisplay]="true"
        [displayDropdownArrow]="true"
        [clearEnabled]="true"
        [data]="places"
      />
      <ostrel-autocomplete
        label="With columns"
        query="Metformin"
        [isMultiField]="true"
        [fieldList]="['dose', 'form']"
        [displayDropdownArrow]="true"
        [data]="doses"
      />
      <ostrel-autocomplete
        label="Scrolls to the match"
        placeholder="Scrolls to the match"
        [isAutoScroll]="true"
        [handleNoResult]="false"
        [isAbsoluteDropdown]="true"
        [hasContainerShadow]="true"
        [data]="medicines"
      />
      <ostrel-autocomplete label="Text area" placeholder="Text area" [textarea]="true" [data]="medicines" [clearEnabled]="true" />
      <ostrel-autocomplete label="Disabled" placeholder="Disabled" [isDisabled]="true" />
      <ostrel-autocomplete label="Read-only" query="Aspirin" [isReadOnly]="true" />
    </div>
  `,
})
export default class AutocompletePage {
  /**
   * A template sees only class members, so the constant is repeated here.
   */
  protected readonly medicines = medicines;
  protected readonly medicine = new FormControl('');
  /**
   * Stays empty until the first search has answered; being a signal, it refreshes the template
   * when the timer sets it.
   */
  protected readonly found = signal<string[]>([]);
  /**
   * Mixes headers, rows with a flag and a value, a row with neither, and an action.
   */
  protected readonly places = [
    { label: 'Andes', type: 'header' },
    { label: 'Chile', flag: 'CL', value: 'cl' },
    { label: 'Peru', flag: 'PE', value: 'pe' },
    { label: 'Elsewhere', type: 'header' },
    { label: 'At home', icon: 'home' },
    { label: 'Add a place', type: 'action', icon: 'add' },
  ];
  /**
   * Strength and form follow from the position: Metformin, at index 5, gets "600 mg" and
   * "Capsule".
   */
  protected readonly doses = medicines.map((label, index) => ({
    label,
    fields: { dose: `${(index + 1) * 100} mg`, form: index % 2 ? 'Capsule' : 'Tablet' },
  }));

  /**
   * Stands in for a slow server: the answer comes after 800 ms, ignoring case, so "MET" finds
   * Metformin. An empty query matches all the names. Earlier timers are not cancelled, so every
   * query gets its own answer.
   */
  protected search(query: string): void {
    setTimeout(() => this.found.set(medicines.filter(name => name.toLowerCase().includes(query.toLowerCase()))), 800);
  }
}
