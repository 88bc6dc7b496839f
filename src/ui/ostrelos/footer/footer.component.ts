import { booleanAttribute, ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import { groupCompanies } from '~/ui/core';
import { KvrConfigService } from '../foundation';

/** The foot of a page: logos, links and the companies of the group. */
@Component({
  selector: 'ostrel-footer',
  standalone: false,
  templateUrl: './footer.component.html',
  styleUrl: './footer.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrFooterComponent {
  /** Shows the links to the group's companies and the corporate links. */
  @Input({ transform: booleanAttribute }) corpSection = true;
  @Input({ transform: booleanAttribute }) coopSectionLinks = true;
  /**
   * The transform lets plain attributes work: `brandBar="false"` gives false, while a bare
   * `brandBar` gives true.
   */
  @Input({ transform: booleanAttribute }) brandBar = true;
}

/** Links to the companies of the group. */
@Component({
  selector: 'ostrel-footer-coop-links',
  standalone: false,
  template: `
    <ul class="kvr-c-footer__coop-section--links">
      @for (company of companies; track company.key) {
        <li [class.kvr-c-footer__coop-section--links__active]="company.key === coop">
          <a target="_blank" rel="noopener" [href]="company.url">{{ company.text }}</a>
        </li>
      }
    </ul>
  `,
  styleUrl: './footer.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrFooterCoopLinksComponent {
  /** The key of the company to mark. */
  @Input() coop?: string;

  /**
   * Each `key` must be unique, since the template tracks the links by it and compares it with
   * `coop`. Without a matching key no link is marked.
   */
  protected readonly companies = groupCompanies;
}

/** The copyright line and the logo of the company. */
@Component({
  selector: 'ostrel-brand-bar',
  standalone: false,
  template: `
    <div class="kvr-c-brand-bar">
      <div class="row kvr-c-brand-bar-content kvr-u-grid-max-width">
        <div class="columns small-12 large-6">
          <p class="kvr-c-brand-bar__copyright">© {{ year }} {{ copyrightText }}</p>
        </div>
        <div class="columns small-12 large-6 kvr-c-brand-bar__corp-logo">
          <img class="kvr-u-responsive-img" width="103" [src]="logo" [alt]="ostrelLogoAlt" />
        </div>
      </div>
    </div>
  `,
  styleUrl: './footer.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrBrandBarComponent {
  private readonly config = inject(KvrConfigService);

  @Input() copyrightText = 'Ostrel LLC';
  @Input() ostrelLogoAlt = 'Ostrel LLC';

  /**
   * Read once when the component is created, from the clock of the device, so a page left open
   * over New Year keeps the old year.
   */
  protected readonly year = new Date().getFullYear();

  /**
   * The configured `assetUrl` must end with a slash, because the path is joined to it directly.
   */
  protected get logo(): string {
    return `${this.config.assetUrl}img/logos/ostrel/ostrel_vpl_horizontal_rgb.png`;
  }
}
