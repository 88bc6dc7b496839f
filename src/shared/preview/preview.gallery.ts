import { Component } from '@angular/core';
import { BottomZoneModule } from '../bottom-zone';
import { PreviewModule } from './preview.module';

@Component({
  imports: [PreviewModule, BottomZoneModule],
  template: `
    <h1>Details</h1>
    <div class="gallery-screen">
      <app-preview-block>
        <app-preview-header title="Ibuprofen, 400 mg" />
        <app-preview-item iconCollection="events" iconName="calendar-2-outline" text="March 4, 2024 - March 14, 2024" />
        <app-preview-item iconCollection="events" iconName="clock-outline" text="8:00 AM" />
      </app-preview-block>
      <app-preview-content-field label="First dose">8:00 AM</app-preview-content-field>
      <app-preview-content-field label="Second dose">8:00 PM</app-preview-content-field>
      <app-bottom-zone [showButton]="true" buttonSize="xlarge" buttonText="Edit medication" />
      <app-preview-block>
        <app-preview-member-profile avatarTitle="RL" avatarSize="xlg" userFullName="Robert Lee" />
      </app-preview-block>
      <app-preview-content-field label="Relationship">Parent</app-preview-content-field>
      <app-bottom-zone [showButton]="true" buttonSize="xlarge" buttonText="Save" [buttonDisabled]="true" />
    </div>
  `,
})
export default class PreviewPage {}
