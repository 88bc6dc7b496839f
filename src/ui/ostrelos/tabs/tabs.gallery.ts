import { Component } from '@angular/core';
import { KvrIconModule } from '../icon';
import { KvrTabsModule } from './tabs.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrIconModule, KvrTabsModule],
  template: `
    <h1>Tabs</h1>
    @for (look of looks; track look.name) {
      <h2>{{ look.name }}</h2>
      <ostrel-tab-group
        [isEqualWidth]="look.name === 'Equal width'"
        [condensed]="look.name === 'Condensed'"
        [pagerTabs]="look.name === 'Marked on top'"
        [hasIcons]="look.name === 'With icons'"
        [useSideScroll]="look.name === 'Scrolled by arrows'"
        [handleOverflow]="look.name === 'What does not fit goes into a menu'"
        [activeTheme]="look.name === 'Coloured' ? 'secondary' : ''"
        [borderTheme]="look.name === 'Coloured' ? 'primary' : ''"
      >
        @for (name of look.tabs; track name) {
          <ostrel-tab [isDisabled]="name === 'Clinics'" [isInfo]="name === 'Soon: family'">
            <ng-template>
              @if (look.name === 'With icons') {
                <ostrel-icon icon="settings" [ariaHidden]="true" />
              }
              <ostrel-tab-label>{{ name }}</ostrel-tab-label>
            </ng-template>
            <ostrel-tab-content>Everything about {{ name.toLowerCase() }}</ostrel-tab-content>
          </ostrel-tab>
        }
      </ostrel-tab-group>
    }
    <h2>At the side</h2>
    <ostrel-side-tab-group>
      @for (name of names; track name) {
        <ostrel-tab [state]="states[$index]" [isDisabled]="name === 'Clinics'">
          <ng-template>
            <div class="kvr-c-side-tabs__label-title">{{ name }}</div>
            <div class="kvr-c-side-tabs__label-subtitle">{{ states[$index] }}</div>
          </ng-template>
          <ostrel-tab-content>Everything about {{ name.toLowerCase() }}</ostrel-tab-content>
        </ostrel-tab>
      }
    </ostrel-side-tab-group>
  `,
})
export default class TabsPage {
  protected readonly names = ['Medications', 'Appointments', 'Notes', 'Clinics', 'Soon: family'];
  protected readonly states = ['success', 'error', 'warning', 'alert'];
  private readonly few = ['Login', 'Register'];
  private readonly many = [...this.names, 'Questions', 'Preferences', 'Emergency contacts', 'Insurance', 'Documents', 'Results'];
  protected readonly looks = [
    { name: 'Plain', tabs: this.names },
    { name: 'Equal width', tabs: this.few },
    { name: 'Condensed', tabs: this.few },
    { name: 'Marked on top', tabs: this.few },
    { name: 'With icons', tabs: this.few },
    { name: 'Coloured', tabs: this.few },
    { name: 'Scrolled by arrows', tabs: this.many },
    { name: 'What does not fit goes into a menu', tabs: this.many },
  ];
}
