import { Component } from '@angular/core';
import { SolvanceFooterModule } from './footer.module';

/**
 * Maps the name of an accessibility rule to the reason why this page may break it.
 */
export const allowed = { 'color-contrast': 'The dark variant has white links, in dark themes too.' };

@Component({
  imports: [SolvanceFooterModule],
  template: `
    <h1>Footer</h1>
    <solvance-footer
      surface="primary-surface"
      variant="dark"
      company="Ostrel"
      termsUrl="/terms"
      privacyUrl="/privacy"
      sitemapUrl="/sitemap"
    />
    <h2>Plain, with links of its own</h2>
    <solvance-footer hideTerms customCopyright="Tallivo Care" [topLeftLogo]="logo" [bottomRightLogo]="logo">
      <solvance-footer-custom-links><a href="#contact">Contact</a></solvance-footer-custom-links>
    </solvance-footer>
  `,
})
export default class FooterPage {
  protected readonly logo = '/assets/icon/favicon.png';
}
