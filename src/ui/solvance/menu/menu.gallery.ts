/*
 * Shows the menu in its main variants on one page, for looking at and trying by hand. The first
 * menu starts open with mixed entries, two more scroll from either side, one follows the pointer
 * in other colours, and the last opens upwards at the width of its label. The page holds no logic:
 * the two lists below feed the loops of the template.
 */
import { Component } from '@angular/core';
import { SolvanceButtonModule } from '../button';
import { SolvanceIconModule } from '../icon';
import { SolvanceMenuModule } from './menu.module';

/**
 * The 260px margin above the last menu leaves room for its panel, since `reverseDirection` opens
 * it upwards. The entry with `remainOpen` can be clicked without closing its menu.
 */
@Component({
  imports: [SolvanceMenuModule, SolvanceButtonModule, SolvanceIconModule],
  template: `
    <h1>Menu</h1>
    <div class="gallery-row">
      <solvance-menu menuVisible>
        <solvance-menu-label><button solvance-button variant="basic">Account</button></solvance-menu-label>
        <solvance-menu-item><span class="solvance-menu--subtitle">Ada Lovelace</span></solvance-menu-item>
        <solvance-menu-item>
          <a href="#"><solvance-icon icon="e-add-outline" iconSheet="action" size="small-4" ariaHidden="true" />Add a member</a>
        </solvance-menu-item>
        <solvance-menu-item>
          <a href="#">Profile<span class="solvance-menu--subtext">Name, address and family</span></a>
        </solvance-menu-item>
        <solvance-menu-item remainOpen><button solvance-button variant="outline">Stays open</button></solvance-menu-item>
      </solvance-menu>

      @for (position of positions; track position) {
        <solvance-menu [position]="position" [maxHeight]="120">
          <solvance-menu-label
            ><button solvance-button variant="outline">{{ position }}, scrolls</button></solvance-menu-label
          >
          @for (day of days; track day) {
            <solvance-menu-item
              ><a href="#">{{ day }}</a></solvance-menu-item
            >
          }
        </solvance-menu>
      }

      <solvance-menu onHover color="primary" onColor="on-primary">
        <solvance-menu-label><button solvance-button variant="text">on hover</button></solvance-menu-label>
        <solvance-menu-item>In colours of its own</solvance-menu-item>
      </solvance-menu>
    </div>

    <div style="margin-top: 260px">
      <solvance-menu expanded syncWidth reverseDirection>
        <solvance-menu-label
          ><button solvance-button variant="basic" [expand]="true">As wide as its label, upwards</button></solvance-menu-label
        >
        @for (day of days; track day) {
          <solvance-menu-item
            ><a href="#">{{ day }}</a></solvance-menu-item
          >
        }
      </solvance-menu>
    </div>
  `,
})
export default class MenuPage {
  /**
   * `as const` keeps the two literal types, where a plain array would offer `position` any string.
   */
  protected readonly positions = ['left', 'right'] as const;
  /**
   * Shared by the scrolling menus and the upward one. The names are also the `track` keys, so they
   * must differ.
   */
  protected readonly days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];
}
