import { Component } from '@angular/core';
import { FormControl, FormsModule, ReactiveFormsModule, Validators } from '@angular/forms';
import { KvrSelectModule } from './select.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrSelectModule, FormsModule, ReactiveFormsModule],
  template: `
    <h1>Select</h1>
    <div style="display: grid; gap: 24px; grid-template-columns: repeat(auto-fill, minmax(280px, 1fr))">
      <ostrel-select label="One choice" [expanded]="true" [formControl]="country">
        @for (name of names; track name) {
          <ostrel-option [value]="name">{{ name }}</ostrel-option>
        }
      </ostrel-select>
      <ostrel-select label="Several" multiple required [canSelectAll]="true" allSelectedLabel="Everywhere" [(ngModel)]="several">
        @for (name of names; track name) {
          <ostrel-option [value]="name" [disabled]="name === 'Peru'">{{ name }}</ostrel-option>
        }
      </ostrel-select>
      <ostrel-select
        label="With a filter, page by page"
        multiple
        [filter]="true"
        [viewMoreOptions]="true"
        [ostrelSelectPaginationInfo]="page"
        (ostrelSelectPaginationInfoRequest)="turn($event)"
      >
        @for (name of found; track name) {
          <ostrel-option [value]="name" [label]="name">{{ name }}</ostrel-option>
        }
      </ostrel-select>
      <ostrel-select label="At the end of the page" multiple [popupDropdown]="true" [truncatedList]="true" [(ngModel)]="several">
        @for (name of names; track name) {
          <ostrel-option [value]="name">{{ name }}</ostrel-option>
        }
      </ostrel-select>
      <ostrel-select label="Invalid" [formControl]="missing"><ostrel-option value="a">A</ostrel-option></ostrel-select>
      <ostrel-select label="Disabled" disabled [value]="['Peru']" />
      <ostrel-select label="Read-only" readonly [value]="['Peru']" />
      <ostrel-select label="Basic" [basicMode]="true" [value]="['Peru']" />
    </div>
  `,
})
export default class SelectPage {
  protected readonly names = ['Argentina', 'Bolivia', 'Chile', 'Ecuador', 'Peru', 'Saint Vincent and the Grenadines', 'Uruguay'];
  protected readonly country = new FormControl(['Chile']);
  protected readonly missing = new FormControl([], Validators.required);
  protected several = ['Chile', 'Ecuador'];
  protected found: string[] = [];
  protected page = { query: '', offset: 0, limit: 3, remaining: 0 };

  constructor() {
    this.missing.markAsTouched();
    this.turn(this.page);
  }

  protected turn({ query, offset, limit }: { query: string; offset: number; limit: number }): void {
    const all = this.names.filter(name => name.toLowerCase().includes(query.toLowerCase()));
    this.found = all.slice(0, offset + limit);
    this.page = { query, offset, limit, remaining: Math.max(all.length - offset - limit, 0) };
  }
}
