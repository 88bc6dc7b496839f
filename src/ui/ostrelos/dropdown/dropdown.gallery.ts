/*
 * Shows four dropdowns that differ in how they open, where they stand and how large they are. The
 * first is open from the start, another has its height limited to 120 pixels, the third opens
 * while the pointer rests on it, and the last opens upwards at the width of its label. The entries
 * of two of them come from the same list of days.
 */
import { Component } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrDropdownModule } from './dropdown.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * Attributes without a value, such as `dropdownVisible`, switch an input on through
 * `booleanAttribute`. The entry with `remainOpen` holds a checkbox, which can thus be ticked
 * without the list closing. The margin of 300 pixels leaves room above the last label for its
 * list.
 */
@Component({
  imports: [KvrDropdownModule, KvrButtonModule],
  template: `
    <h1>Dropdown menu</h1>
    <div class="gallery-row">
      <ostrel-dropdown dropdownVisible>
        <ostrel-dropdown-label><button ostrel-button>Account</button></ostrel-dropdown-label>
        <ostrel-dropdown-item>
          <div class="kvr-c-dropdown__form-element kvr-c-dropdown--subtitle">Ada Lovelace</div>
        </ostrel-dropdown-item>
        <ostrel-dropdown-item><a href="#">Profile</a></ostrel-dropdown-item>
        <ostrel-dropdown-item>
          <a href="#">Family<span class="kvr-c-dropdown--subtext">Ralph, Byron and Anne</span></a>
        </ostrel-dropdown-item>
        <ostrel-dropdown-item remainOpen>
          <label class="kvr-c-dropdown__form-element">Stays open <input type="checkbox" /></label>
        </ostrel-dropdown-item>
      </ostrel-dropdown>

      <ostrel-dropdown position="right" [maxHeight]="120">
        <ostrel-dropdown-label><button ostrel-button [outline]="true">Right, scrolls</button></ostrel-dropdown-label>
        @for (day of days; track day) {
          <ostrel-dropdown-item
            ><a href="#">{{ day }}</a></ostrel-dropdown-item
          >
        }
      </ostrel-dropdown>

      <ostrel-dropdown onHover>
        <ostrel-dropdown-label><button ostrel-button [flat]="true">On hover</button></ostrel-dropdown-label>
        <ostrel-dropdown-item><a href="#">While the pointer rests there</a></ostrel-dropdown-item>
      </ostrel-dropdown>
    </div>

    <div style="margin-top: 300px">
      <ostrel-dropdown expanded syncWidth reverseDirection>
        <ostrel-dropdown-label
          ><button ostrel-button [expanded]="true">As wide as its label, upwards</button></ostrel-dropdown-label
        >
        @for (day of days; track day) {
          <ostrel-dropdown-item
            ><a href="#">{{ day }}</a></ostrel-dropdown-item
          >
        }
      </ostrel-dropdown>
    </div>
  `,
})
export default class DropdownPage {
  /**
   * The names serve as `track` keys too, so they have to differ from one another.
   */
  protected readonly days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];
}
