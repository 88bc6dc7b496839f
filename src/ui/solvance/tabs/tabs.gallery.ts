/*
 * Draws a gallery page of tab groups. The first is bound both ways to `selected` and includes a
 * disabled tab and one that only informs; the others come from `looks`, one group for each entry.
 * A look's name is its heading and also its switch, as the template compares it with fixed strings
 * to set a single input.
 */
import { Component } from '@angular/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceTabsModule } from './tabs.module';

@Component({
  imports: [SolvanceIconModule, SolvanceTabsModule],
  template: `
    <h1>Tabs</h1>
    <solvance-tab-group [(selectedIndex)]="selected">
      @for (name of names; track name) {
        <solvance-tab [isDisabled]="name === 'Clinics'" [isInfo]="name === 'Soon: family'">
          <ng-template solvance-tab-label>{{ name }}</ng-template>
          <solvance-tab-content>Everything about {{ name.toLowerCase() }}</solvance-tab-content>
        </solvance-tab>
      }
    </solvance-tab-group>
    @for (look of looks; track look.name) {
      <h2>{{ look.name }}</h2>
      <solvance-tab-group
        [isEqualWidth]="look.name === 'Equal width'"
        [condensed]="look.name === 'Condensed'"
        [pagerTabs]="look.name === 'Marked on top'"
        [hasIcons]="look.name === 'With icons'"
        [handleOverflow]="look.name === 'What does not fit goes into a menu'"
      >
        @for (name of look.tabs; track name) {
          <solvance-tab>
            <ng-template solvance-tab-label>
              @if (look.name === 'With icons') {
                <solvance-icon icon="settings" size="small-5" ariaHidden="true" />
              }
              <span>{{ name }}</span>
            </ng-template>
            <solvance-tab-content>Everything about {{ name.toLowerCase() }}</solvance-tab-content>
          </solvance-tab>
        }
      </solvance-tab-group>
    }
  `,
})
export default class TabsPage {
  /**
   * The index of the open tab in the first group only; the groups below are not bound to it.
   */
  protected selected = 0;
  /**
   * The template compares two of these with fixed strings, and tracks by name, so they must stay
   * unique.
   */
  protected readonly names = ['Medications', 'Appointments', 'Notes', 'Clinics', 'Soon: family'];
  /**
   * Has to stay below `names`, since fields are initialised in order and the last entry spreads
   * `this.names`: 5 + 6 = 11 tabs, enough to overflow a row. Renaming an entry here without its
   * comparison in the template turns its look off.
   */
  protected readonly looks = [
    { name: 'Equal width', tabs: ['Login', 'Register'] },
    { name: 'Condensed', tabs: ['Login', 'Register'] },
    { name: 'Marked on top', tabs: ['Login', 'Register'] },
    { name: 'With icons', tabs: ['Login', 'Register'] },
    {
      name: 'What does not fit goes into a menu',
      tabs: [...this.names, 'Questions', 'Preferences', 'Emergency contacts', 'Insurance', 'Documents', 'Laboratory results'],
    },
  ];
}
