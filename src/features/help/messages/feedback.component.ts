import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { FeedbackApiService, type FeedbackRequest } from '~/data/support';

/** Lets members say what they think of the app. */
@Component({
  selector: 'app-feedback',
  standalone: false,
  template: `
    <ion-content [forceOverscroll]="false">
      <app-page-title [title]="'feedback' | i18n" />
      <div class="message-page">
        <p solvanceType="body">{{ 'feedback-description' | i18n }}</p>
        <app-message-form kind="feedback" [label]="'your-feedback' | i18n" [deliver]="deliver" />
      </div>
    </ion-content>
  `,
  styleUrl: './message-page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FeedbackComponent {
  private readonly api = inject(FeedbackApiService);

  protected readonly deliver = (message: FeedbackRequest) => firstValueFrom(this.api.send(message));
}
