import { Component } from '@angular/core';
import { KvrNavigationRailModule } from './navigation-rail.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrNavigationRailModule],
  template: `
    <h1>Icon navigation</h1>
    <ostrel-icon-navigation [topNavigation]="top" [bottomNavigation]="bottom">
      <p class="kvr-u-spacer--padding-md">The page</p>
    </ostrel-icon-navigation>
    <h2>Above the page</h2>
    <ostrel-icon-navigation menuTitle="Health" [verticalNavigation]="false" [topNavigation]="top">
      <p class="kvr-u-spacer--padding-md">The page</p>
    </ostrel-icon-navigation>
  `,
})
export default class IconNavigationPage {
  protected readonly top = [
    { name: 'Medications', path: '/ostrelos/icon-navigation', icon: 'medication' },
    { name: 'Appointments', path: '/ostrelos/list', icon: 'event' },
  ];
  protected readonly bottom = [{ name: 'Help', path: '//help.example', icon: 'help', target: '_blank' }];
}
