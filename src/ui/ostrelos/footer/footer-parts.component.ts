import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

// Each component marks the content for one place in the footer.

@Component({
  selector: 'ostrel-footer-logo',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrFooterLogoComponent {}

@Component({
  selector: 'ostrel-footer-social-badges',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrFooterSocialBadgesComponent {}

/** A list of links, to be filled with list items. */
@Component({
  selector: 'ostrel-footer-corp-links',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'list' },
})
export class KvrFooterCorpLinksComponent {}
