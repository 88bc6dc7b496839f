/*
 * Shows the breadcrumb with fixed data in its default look and as a themed strip, then the trail
 * alone, once from items and once from projected content.
 */
import { Component } from '@angular/core';
import { KvrBreadcrumbModule } from './breadcrumb.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrBreadcrumbModule],
  template: `
    <h1>Breadcrumb</h1>
    <ostrel-breadcrumb sectionListDropdownTitle="Section" [data]="trail" [sectionLinkNavigation]="sections" />
    <ostrel-breadcrumb isSubNav theme="white" bgTheme="secondary" [data]="trail" [sectionLinkNavigation]="firstSections" />

    <h2>The trail alone</h2>
    <ostrel-breadcrumb-nav [data]="trail" />
    <ostrel-breadcrumb-nav><a href="#">The page's own</a></ostrel-breadcrumb-nav>
  `,
})
export default class BreadcrumbPage {
  protected readonly trail = [
    { label: 'Home', url: '/', icon: 'home' },
    { label: 'Health', url: '/ostrelos/list' },
    { label: 'Notes', url: '/ostrelos/breadcrumb' },
  ];
  /**
   * The last path starts with two slashes, so it names another host, and its target opens a new
   * tab.
   */
  protected readonly sections = [
    { name: 'Medications', path: '/ostrelos/list' },
    { name: 'Notes', path: '/ostrelos/breadcrumb' },
    { name: 'Appointments', path: '/ostrelos/hero' },
    { name: 'Help', path: '//help.example', target: '_blank' },
  ];
  /**
   * Must stay below `sections`, since fields are initialised in order. Slicing once also keeps the
   * same array between checks, so the links aren't processed anew.
   */
  protected readonly firstSections = this.sections.slice(0, 2);
}
