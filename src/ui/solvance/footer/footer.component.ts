import { booleanAttribute, ChangeDetectionStrategy, Component, contentChildren, Input, ViewEncapsulation } from '@angular/core';
import { groupCompanies } from '~/ui/core';
import { type SolvanceStyleMap, toCssVarMap } from '../styling';

/** Replaces the legal links. */
@Component({
  selector: 'solvance-footer-custom-links',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceFooterCustomLinksComponent {}

/** The foot of a web page: logos, the group's links, the legal links and the rights line. */
@Component({
  selector: 'solvance-footer',
  standalone: false,
  templateUrl: './footer.component.html',
  styleUrl: './footer.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceFooterComponent {
  @Input({ transform: booleanAttribute }) coopLinks = true;
  @Input({ transform: booleanAttribute }) hideTerms = false;
  @Input() termsUrl = '';
  @Input() privacyUrl = '';
  @Input() sitemapUrl = '';
  @Input() termsLabel = 'Terms of Use';
  @Input() privacyLabel = 'Privacy policy';
  @Input() sitemapLabel = 'Sitemap';
  /** The legal links lead out of the app. */
  @Input({ transform: booleanAttribute }) outBoundLinks = false;
  @Input() outBoundLinkTarget = '_blank';
  @Input() topLeftLogo = '/solvance-assets/logos/bfc/BFC-Logo-Reverse.svg';
  @Input() topLeftLogoHeight = 'small-4';
  @Input() bottomRightLogo = '/solvance-assets/logos/ostrel/Ostrel-Logo-Reverse.svg';
  @Input() bottomRightLogoHeight = 'medium';
  @Input() company = 'Ostrel LLC';
  /** Replaces the whole copyright line. */
  @Input() customCopyright?: string;
  @Input() surface?: string;
  @Input() variant?: string;

  // These four inputs have no effect, since the style sheet sets the padding. Existing callers still set them.
  @Input() paddingTop = 'medium-3';
  @Input() paddingRight = 'small-3';
  @Input() paddingBottom = 'medium-3';
  @Input() paddingLeft = 'small-3';

  protected readonly _footerChildren = contentChildren(SolvanceFooterCustomLinksComponent, { descendants: true });
  protected readonly currentYear = new Date().getFullYear();
  /** The companies of the group. The link of the one named in `company` is marked. */
  protected readonly groupLinks = groupCompanies;

  protected get legalLinks(): { url: string; label: string }[] {
    return [
      { url: this.termsUrl, label: this.termsLabel },
      { url: this.privacyUrl, label: this.privacyLabel },
      { url: this.sitemapUrl, label: this.sitemapLabel },
    ].filter(({ url }) => url);
  }

  protected get surfaceStyles(): SolvanceStyleMap {
    return this.surface ? toCssVarMap({ '--surface': this.surface, '--on-surface': `on-${this.surface}` }) : {};
  }

  protected logoStyles(height: string): SolvanceStyleMap {
    return toCssVarMap({ height, maxHeight: height });
  }
}
