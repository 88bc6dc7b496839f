import { Component } from '@angular/core';
import { FormErrorMessageModule } from '../form-error-message';
import { MultilineButtonModule } from '../row';
import { TitlesModule } from './titles.module';

@Component({
  imports: [TitlesModule, FormErrorMessageModule, MultilineButtonModule],
  template: `
    <div class="gallery-screen">
      <app-page-title title="My tasks" />
      <app-category-label
        label="Overdue tasks"
        [border]="true"
        icon="t-warning"
        iconSheet="status"
        iconColor="red"
        borderColor="red"
      />
      <app-multiline-button mainText="Book a check-up" midText="Yesterday at 9:00 AM" [checkable]="true" link="task" />
      <app-category-label label="Current tasks" [border]="true" />
      <app-multiline-button mainText="Call the clinic" midText="Today at 4:30 PM" [checkable]="true" link="task" />
      <app-page-title title="Appointments" iconCollection="events" iconName="calendar-2-outline" />
      <app-page-subtitle subtitle="Find a clinic" />
      <app-form-error-message errorMessage="Please enter a number such as 1,234.5" />
    </div>
  `,
})
export default class TitlesPage {}
