import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { FilterModule } from '../filter';
import { MultilineButtonModule } from '../row';
import { TitlesModule } from '../titles';
import { BottomZoneModule } from './bottom-zone.module';

@Component({
  imports: [BottomZoneModule, FilterModule, IonContent, MultilineButtonModule, TitlesModule],
  template: `
    <div class="gallery-screen" style="position: relative; height: 600px">
      <div class="ion-page">
        <ion-content style="--padding-bottom: 112px">
          <app-page-title title="Medications" />
          <app-filter [isHorizontal]="true" [border]="true" [selection]="days" initial="today" />
          @for (time of ['8:00 am', '12:30 pm', '8:00 pm']; track time) {
            <app-category-label [label]="time" />
            <app-multiline-button mainText="Ibuprofen, 400 mg" [checkable]="true" [addTopBorder]="true" link="dose" />
            <app-multiline-button mainText="Vitamin D, 20 µg" [checkable]="true" [checked]="time === '8:00 am'" link="dose" />
          }
          <app-bottom-zone [fixed]="true" [showButton]="true" buttonSize="xlarge" buttonText="Manage medications" />
        </ion-content>
      </div>
    </div>
  `,
})
export default class BottomZonePage {
  protected readonly days = [
    { label: 'Today', value: 'today' },
    { label: 'Past', value: 'past' },
  ];
}
