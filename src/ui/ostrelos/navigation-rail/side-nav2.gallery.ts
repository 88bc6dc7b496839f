import { Component } from '@angular/core';
import { KvrHeaderModule } from '../header';
import { KvrNavigationRailModule } from './navigation-rail.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrHeaderModule, KvrNavigationRailModule],
  template: `
    <h1>Side navigation 2</h1>
    <div>
      <ostrel-header />
      <ostrel-side-nav2 sideNavExpanded menuTitle="Health" [topNavigation]="top">
        <ostrel-sub-header><h2 class="kvr-u-spacer--padding-md">Health</h2></ostrel-sub-header>
        <p class="kvr-u-spacer--padding-md">The page</p>
      </ostrel-side-nav2>
    </div>
  `,
})
export default class SideNav2Page {
  protected readonly top = [
    { name: 'Medications', path: '/ostrelos/side-nav2', icon: 'medication' },
    { name: 'Appointments', path: '/ostrelos/list', icon: 'event' },
  ];
}
