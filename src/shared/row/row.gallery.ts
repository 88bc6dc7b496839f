import { Component } from '@angular/core';
import { MultilineButtonModule } from './multiline-button.module';

@Component({
  imports: [MultilineButtonModule],
  template: `
    <h1>List row</h1>
    <div class="gallery-screen">
      <app-multiline-button mainText="Terms and policies" link="legal" [addTopBorder]="true" />
      <app-multiline-button mainText="Personal information" subText="Change your address or date of birth" link="personal" />
      <app-multiline-button mainText="Ada Lovelace" subText="Daughter" avatarTitle="AL" link="family" />
      <app-multiline-button mainText="Robert Lee" subText="Parent" avatarUrl="assets/icon/icon.png" link="family" />
      <app-multiline-button mainText="Ibuprofen, 400 mg" [checkable]="true" link="dose" />
      <app-multiline-button mainText="Vitamin D, 20 µg" [checkable]="true" [checked]="true" link="dose" />
      <app-multiline-button
        mainText="Renew the prescription for the allergy spray at the pharmacy"
        midText="Tomorrow at 9:00 AM"
        subText="Riverside Pharmacy"
        [checkable]="true"
        link="task"
      />
      <app-multiline-button
        mainText="English"
        iconName="check-outline"
        iconCollection="status"
        iconColor="var(--primary-surface)"
        [returnOnClickedEvent]="true"
      />
      <app-multiline-button mainText="Deutsch" iconName="" [returnOnClickedEvent]="true" />
      <app-multiline-button
        mainText="Myself"
        subTextContent="2 open doses"
        avatarTitle="M"
        iconName=""
        [returnOnClickedEvent]="true"
      >
        <ng-template appSubTextContent>
          <span class="solvance-typography-caption-2" style="color: var(--danger)">• 2 open doses</span>
        </ng-template>
      </app-multiline-button>
    </div>
  `,
})
export default class RowPage {}
