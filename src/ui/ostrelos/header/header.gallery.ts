/*
 * Shows the headers in three states: signed in with a menu trigger, title and icons; logged out
 * with a logo of its own and a login link; and the lower header with a single icon. The second
 * sets no `isAuth` and so relies on its default, false, which brings up the logged-out content.
 */
import { Component } from '@angular/core';
import { KvrAvatarModule } from '../avatar';
import { KvrIconModule } from '../icon';
import { KvrHeaderModule } from './header.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * The brackets broken across lines keep white space out of the title and the icon list, where it
 * could show as a gap. `[sideNavTriggerOnLarge]` keeps the menu trigger visible on wide screens
 * too, where it would otherwise be hidden.
 */
@Component({
  imports: [KvrHeaderModule, KvrIconModule, KvrAvatarModule],
  template: `
    <h1>Header</h1>
    <ostrel-header [isAuth]="true" [sideNavTriggerOnLarge]="true">
      <ostrel-header-menu-trigger>
        <a href="#"><ostrel-icon icon="menu" alt="Menu" /></a>
      </ostrel-header-menu-trigger>
      <ostrel-header-title
        ><a href="#">Tallivo <span>Care</span></a></ostrel-header-title
      >
      <ostrel-header-icon-items
        ><ul class="row kvr-u-no-bullet kvr-u-spacer--margin-none">
          <li class="kvr-c-header__menu-item--active">
            <a href="#"><ostrel-icon icon="search" alt="Search" /></a>
          </li>
          <li>
            <a href="#"><ostrel-icon icon="help" alt="Help" /></a>
          </li></ul
      ></ostrel-header-icon-items>
    </ostrel-header>
    <p></p>
    <ostrel-header>
      <ostrel-header-logo><a href="#">Own logo</a></ostrel-header-logo>
      <ostrel-header-logged-out><a href="#">Log in</a></ostrel-header-logged-out>
    </ostrel-header>

    <h2>Header 2</h2>
    <ostrel-header2 [isAuth]="true">
      <ostrel-header-title
        ><a href="#">Tallivo <span>Care</span></a></ostrel-header-title
      >
      <ostrel-header-icon-items
        ><ul class="row kvr-u-no-bullet kvr-u-spacer--margin-none">
          <li>
            <a href="#"><ostrel-icon icon="search" alt="Search" /></a>
          </li></ul
      ></ostrel-header-icon-items>
    </ostrel-header2>
  `,
})
export default class HeaderPage {}
