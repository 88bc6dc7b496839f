import { Component } from '@angular/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceHeaderModule } from './header.module';

export const allowed = { 'color-contrast': 'The themes give links at rest a quiet grey.' };

@Component({
  imports: [SolvanceHeaderModule, SolvanceIconModule],
  template: `
    <h1>Header</h1>
    <h2>Signed out</h2>
    <solvance-header surface="primary" hideTrigger />
    <solvance-header logoUrl="/assets/icon/favicon.png">
      <solvance-header-logged-out><a href="#login">Log in</a></solvance-header-logged-out>
    </solvance-header>
    <h2>Signed in</h2>
    <solvance-header isAuth [sideNavTriggerOnLarge]="false">
      <solvance-header-side-navigation>
        <ul class="solvance-header__side-nav__menu">
          <li><a href="#medications">Medications</a></li>
          <li><a href="#clinics">Clinics</a></li>
        </ul>
      </solvance-header-side-navigation>
      <solvance-header-logo><a href="#home">Tallivo</a></solvance-header-logo>
      <solvance-header-icon-items>
        <a href="#search"><solvance-icon icon="search" iconSheet="legacy_kvrui" size="small-5" ariaTitle="Search" /></a>
        <a href="#help"><solvance-icon icon="help" iconSheet="legacy_kvrui" size="small-5" ariaTitle="Help" /></a>
      </solvance-header-icon-items>
      <solvance-header-dropdown-account><a href="#account">Ada Lovelace</a></solvance-header-dropdown-account>
    </solvance-header>
  `,
})
export default class HeaderPage {}
