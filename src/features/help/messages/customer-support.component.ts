import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { partition, sortBy } from 'es-toolkit';
import { firstValueFrom } from 'rxjs';
import { CustomerSupportApiService, deviceDetails, type FeedbackRequest, type MessageReply } from '~/data/support';
import { AppVersion } from '~/device';
import { DimensionService, HierarchyId, PluginsFacadeService, type ValueListItem } from '~/mobile-platform';
import { linkTo, ROUTES } from '~/util';

const faqLink = linkTo(ROUTES.ACCOUNT.FAQ_LIST);

/** Sends a request for help to the people behind the app, with the details of the member's device. */
@Component({
  selector: 'app-customer-support',
  standalone: false,
  template: `
    <ion-content [forceOverscroll]="false">
      <app-page-title [title]="'customer-support' | i18n" />
      <div class="message-page">
        @if ((status$ | async)?.['faq']) {
          <p
            solvanceType="body"
            [innerHTML]="insertFAQLink('customer-support-description-faq' | i18n, 'customer-support-faq-link' | i18n)"
          ></p>
        }
        <p solvanceType="body">{{ 'customer-support-description' | i18n }}</p>
        <app-message-form kind="customer-support" [arrange]="arrange" [deliver]="deliver" />
      </div>
    </ion-content>
  `,
  styleUrl: './message-page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomerSupportComponent {
  private readonly api = inject(CustomerSupportApiService);
  private readonly appVersion = inject(AppVersion);

  private readonly country$ = inject(DimensionService).getByHierarchyId$(HierarchyId.Country);
  protected readonly status$ = inject(PluginsFacadeService).status$;

  /** Sorts the categories by their texts, with "other" at the end. */
  protected readonly arrange = (categories: ValueListItem[]): ValueListItem[] => {
    const [other, named] = partition(categories, ({ key }) => key === 'other');
    return [...sortBy(named, ['value']), ...other];
  };

  protected readonly deliver = async (message: FeedbackRequest): Promise<MessageReply> => {
    const country = await firstValueFrom(this.country$);
    const version = await this.appVersion.getVersionNumber();
    return firstValueFrom(this.api.send({ ...message, version, country: country?.name, device: deviceDetails() }));
  };

  /** Puts the link into the sentence, at the place that the language pack marks. */
  protected insertFAQLink(sentence: string, link: string): string {
    return sentence.replace('%FAQ_LINK%', () => `<a href="${faqLink}">${link}</a>`);
  }
}
