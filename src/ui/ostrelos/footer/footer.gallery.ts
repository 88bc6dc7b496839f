/*
 * Shows the footer with sample content, and below it the brand bar on its own. The logo, the
 * badges and the corporate links are wrapped in their marker components, while the link groups go
 * in as plain `dl` elements. The footer's switches are left at their defaults.
 */
import { Component } from '@angular/core';
import { KvrFooterModule } from './footer.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrFooterModule],
  template: `
    <h1>Footer</h1>
    <ostrel-footer>
      <ostrel-footer-logo>
        <img src="/ostrel-assets/img/logos/ostrel/ostrel_vpl_horizontal_rgb.png" alt="Ostrel" width="120" />
      </ostrel-footer-logo>
      <ostrel-footer-social-badges>
        <ul class="kvr-c-footer__social-icons">
          <li><a href="#">News</a></li>
          <li><a href="#">Videos</a></li>
        </ul>
      </ostrel-footer-social-badges>
      @for (group of groups; track group.title) {
        <dl>
          <dt>{{ group.title }}</dt>
          @for (link of group.links; track link) {
            <dd>
              <a href="#">{{ link }}</a>
            </dd>
          }
        </dl>
      }
      <ostrel-footer-corp-links>
        <li><a href="#">Terms of use</a></li>
        <li><a href="#">Privacy</a></li>
        <li><a href="#">Contact</a></li>
      </ostrel-footer-corp-links>
    </ostrel-footer>
    <h2>Brand bar</h2>
    <ostrel-brand-bar copyrightText="Example Inc." />
  `,
})
export default class FooterPage {
  /**
   * Titles must differ from each other, and so must the links within a group, because the template
   * tracks the entries by these texts.
   */
  protected readonly groups = [
    { title: 'Health', links: ['Medications', 'Appointments', 'Clinics'] },
    { title: 'Help', links: ['Questions and answers', 'Write to us'] },
  ];
}
