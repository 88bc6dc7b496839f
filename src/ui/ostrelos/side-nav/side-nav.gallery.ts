import { Component } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrSideNavModule } from './side-nav.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrSideNavModule, KvrButtonModule],
  template: `
    <h1>Side navigation</h1>
    <button ostrel-button (click)="nav.open()">Menu</button>
    <p>{{ told }}</p>
    <ostrel-side-nav #nav (onOpen)="told = 'Opened'" (onClose)="told = 'Closed'">
      <ostrel-side-nav-logo>
        <a href="#"><img src="/ostrel-assets/img/logos/ostrel/ostrel_vpl_horizontal_rgb.png" alt="Ostrel" /></a>
      </ostrel-side-nav-logo>
      <ostrel-side-nav-group groupTitle="Health">
        <ostrel-side-nav-group-item icon="medication" itemTitle="Medications" link="/ostrelos/side-nav" [active]="true" />
        <ostrel-side-nav-group-item icon="event" itemTitle="Appointments" link="/ostrelos/drawer" />
      </ostrel-side-nav-group>
      <ostrel-side-nav-group groupTitle="Help">
        <ostrel-side-nav-group-item icon="help" itemTitle="Questions and answers" link="//help.example" linkTarget="_blank" />
      </ostrel-side-nav-group>
    </ostrel-side-nav>
  `,
})
export default class SideNavPage {
  protected told = 'Not moved yet';
}
