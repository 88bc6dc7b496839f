import { Component } from '@angular/core';
import { SolvanceFooterModule } from './footer.module';

@Component({
  imports: [SolvanceFooterModule],
  template: `
    <h1>Footer</h1>
    <solvance-footer company="Ostrel" termsUrl="/terms" privacyUrl="/privacy" sitemapUrl="/sitemap" />
    <h2>On colour, with links of its own</h2>
    <solvance-footer surface="primary-surface" hideTerms [coopLinks]="true" customCopyright="Tallivo Care">
      <solvance-footer-custom-links><a href="#contact">Contact</a></solvance-footer-custom-links>
    </solvance-footer>
  `,
})
export default class FooterPage {}
