/*
 * Shows the app navigation in three forms on one gallery page: beside the page, above it, and as a
 * tree. The first rail writes its opening and closing into `told`, which is shown in its own
 * content. The first two share the same entries, while the tree has a list with levels.
 */
import { Component } from '@angular/core';
import { KvrHeaderModule } from '../header';
import { KvrNavigationRailModule } from './navigation-rail.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * The third rail leaves `tierModeExpanded` at its default of true, so it opens by itself after the
 * first rendering. Its title has four words, one more than fits, and is shortened to "Quarterly
 * plan review...".
 */
@Component({
  imports: [KvrHeaderModule, KvrNavigationRailModule],
  template: `
    <ostrel-header />
    <h1>App navigation</h1>
    <ostrel-app-nav
      iconTooltips
      closeOffNavClick
      sectionTitle="Health"
      [topNavigation]="top"
      [bottomNavigation]="bottom"
      (navOpen)="told = 'Opened'"
      (navClose)="told = 'Closed'"
    >
      <p class="kvr-u-spacer--padding-md">{{ told }}</p>
    </ostrel-app-nav>

    <h2>Above the page</h2>
    <ostrel-app-nav
      theme="secondary"
      sectionTitle="Health"
      [verticalNavigation]="false"
      [topNavigation]="top"
      [sectionLinkNavigation]="top"
    >
      <p class="kvr-u-spacer--padding-md">The page</p>
    </ostrel-app-nav>

    <h2>As a tree</h2>
    <ostrel-app-nav
      tierMode
      sectionTitle="Quarterly plan review summary"
      backLinkLabel="All plans"
      timeStamp="9:30"
      dateStamp="1 January"
      [topNavigation]="tree"
    >
      <p class="kvr-u-spacer--padding-md">The page</p>
    </ostrel-app-nav>
  `,
})
export default class AppNavPage {
  protected told = 'Not moved yet';
  protected readonly top = [
    { name: 'Medications', path: '/ostrelos/app-nav', icon: 'medication' },
    { name: 'Appointments', path: '/ostrelos/list', icon: 'event' },
  ];
  protected readonly bottom = [{ name: 'Help', path: '//help.example', icon: 'help', target: '_blank' }];
  /**
   * A flat list in which order and `level` describe the tree: 'Review' on level 2 follows 'This
   * year' on level 1, which follows 'Plans' on level 0. With the default base level of 0, levels 1
   * and 2 count as nested. Groups have an empty path, and pages are marked with `isLeaf`.
   */
  protected readonly tree = [
    { name: 'Plans', path: '', icon: 'folder', level: 0 },
    { name: 'This year', path: '', level: 1 },
    { name: 'Review', path: '/ostrelos/app-nav', level: 2, isLeaf: true },
    { name: 'Costs', path: '/ostrelos/list', level: 2, isLeaf: true },
    { name: 'Last year', path: '/ostrelos/hero', level: 1, isLeaf: true },
    { name: 'People', path: '', icon: 'group', level: 0 },
    { name: 'Teams', path: '/ostrelos/footer', level: 1, isLeaf: true },
    { name: 'Settings', path: '/ostrelos/select', icon: 'settings', level: 0, isLeaf: true },
  ];
}
