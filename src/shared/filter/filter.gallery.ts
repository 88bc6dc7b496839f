import { Component } from '@angular/core';
import { FormControl } from '@angular/forms';
import { SearchModule } from '../search';
import { FilterModule } from './filter.module';

@Component({
  imports: [FilterModule, SearchModule],
  template: `
    <h1>Filter and search</h1>
    <div class="gallery-screen">
      <app-filter [isHorizontal]="true" [border]="true" [selection]="days" initial="today" />
      <app-filter [isHorizontal]="true" [selection]="clinics" initial="all" />
      <app-filter [selection]="clinics" />
      <app-search placeholderText="Search your notes" [searchControl]="search" />
    </div>
  `,
})
export default class FilterPage {
  protected readonly search = new FormControl('');
  protected readonly days = [
    { label: 'Today', value: 'today' },
    { label: 'Past', value: 'past' },
  ];
  protected readonly clinics = ['All', 'General practice', 'Dentists', 'Physiotherapy', 'Eye care'].map(label => ({
    label,
    value: label.toLowerCase(),
  }));
}
