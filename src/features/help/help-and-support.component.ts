import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PluginsFacadeService } from '~/mobile-platform';
import { linkTo, ROUTES } from '~/util';

const { CUSTOMER_SUPPORT, FAQ_LIST, FEEDBACK, LEGAL } = ROUTES.ACCOUNT;

interface HelpItem {
  /** Key of its text. */
  text: string;
  link: string;
  /** The plug-in without which the entry is not shown. */
  plugin?: string;
}

const HELP_AND_SUPPORT_ITEMS: HelpItem[] = [
  { text: 'faq', link: linkTo(FAQ_LIST), plugin: 'faq' },
  { text: 'customer-support', link: linkTo(CUSTOMER_SUPPORT) },
  { text: 'feedback', link: linkTo(FEEDBACK) },
  { text: 'terms-and-policies', link: linkTo(LEGAL) },
];

/** The list of ways to get help. */
@Component({
  selector: 'app-help-and-support',
  standalone: false,
  template: `
    <ion-content [forceOverscroll]="false">
      <app-page-title [title]="'help-and-support' | i18n" />
      @let status = status$ | async;
      @for (item of items; track item.text) {
        @if (!item.plugin || status?.[item.plugin]) {
          <app-multiline-button [mainText]="item.text | i18n" [link]="item.link" />
        }
      }
    </ion-content>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HelpAndSupportComponent {
  private readonly plugins = inject(PluginsFacadeService);

  protected readonly items = HELP_AND_SUPPORT_ITEMS;
  protected readonly status$ = this.plugins.status$;

  constructor() {
    this.plugins.loadStatus();
  }
}
