/*
 * Renders three drawers from one list, with a counting button below them. The buttons call
 * `toggleDrawer` on the `#drawer` variable, which is the drawer component and not its container,
 * so they pass through its guard against a second toggle within 100 milliseconds. The container
 * then does the opening and closing.
 */
import { Component } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrDrawerModule } from './drawer.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * One flag, `side.beside`, sets both `disableOverlay` and `ignoreOutsideClicks`: without a
 * backdrop the page stays in use, and a click there must not close the panel.
 */
@Component({
  imports: [KvrDrawerModule, KvrButtonModule],
  template: `
    <h1>Drawer</h1>
    @for (side of sides; track side.name) {
      <ostrel-drawer-container
        [openRight]="side.right"
        [drawerWidth]="side.width"
        [disableOverlay]="side.beside"
        [ignoreOutsideClicks]="side.beside"
      >
        <ostrel-drawer #drawer>
          <div class="kvr-u-spacer--padding-lg">
            <h2>{{ side.name }}</h2>
            <p>{{ side.beside ? 'Only its button closes it.' : 'A click beside it closes it.' }}</p>
            <button ostrel-button [outline]="true" (click)="drawer.toggleDrawer()">Close</button>
          </div>
        </ostrel-drawer>
        <ostrel-drawer-content>
          <p>
            <button ostrel-button (click)="drawer.toggleDrawer()">{{ side.name }}</button>
          </p>
        </ostrel-drawer-content>
      </ostrel-drawer-container>
    }
    <button ostrel-button [outline]="true" (click)="pressed = pressed + 1">Pressed {{ pressed }} times</button>
  `,
})
export default class DrawerPage {
  protected readonly sides = [
    { name: 'From the left', right: false, width: 264, beside: false },
    { name: 'From the right', right: true, width: 400, beside: false },
    { name: 'Beside the page', right: true, width: 300, beside: true },
  ];
  /**
   * Goes up with a press on the page itself, which shows whether a click got through beside an
   * open drawer.
   */
  protected pressed = 0;
}
