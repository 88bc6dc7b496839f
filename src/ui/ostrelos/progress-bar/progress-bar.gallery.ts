import { Component } from '@angular/core';
import { KvrProgressBarModule } from './progress-bar.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrProgressBarModule],
  template: `
    <h1>Progress bar</h1>
    <div style="height: 24px"></div>
    <ostrel-progress-bar title="Upload" [currentProgress]="40" />
    <ostrel-progress-bar markerTheme="alert" theme="alert" [textMarker]="true" [currentProgress]="25" [isDisabled]="true" />
    <div style="height: 48px"></div>
    <ostrel-progress-bar
      statusText="Uploading"
      stepsLabel="steps"
      [showSteps]="true"
      [currentStep]="2"
      [totalSteps]="5"
      [progressMarker]="false"
      [currentProgress]="40"
      [minHeight]="24"
      [borderRadius]="12"
    />
    <ostrel-progress-bar
      markerPosition="below"
      markerText="of your goal"
      markerTheme="success"
      theme="success"
      [currentProgress]="60"
      [isLarge]="true"
      [numOfSteps]="4"
    />
  `,
})
export default class ProgressBarPage {}
