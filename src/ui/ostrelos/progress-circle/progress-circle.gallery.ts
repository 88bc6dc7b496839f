import { Component } from '@angular/core';
import { KvrIconModule } from '../icon';
import { KvrProgressCircleModule } from './progress-circle.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrProgressCircleModule, KvrIconModule],
  template: `
    <h1>Progress circle</h1>
    <div class="gallery-row">
      <ostrel-progress-circle [currentProgress]="35" />
      <ostrel-progress-circle theme="alert" [currentProgress]="80" [thickness]="12" />
      <ostrel-progress-circle
        [currentProgress]="40"
        [showCurrentProgress]="false"
        [showSteppedProgress]="true"
        [currentStep]="2"
      />
      <ostrel-progress-circle theme="success" [currentProgress]="100" [radius]="80" [showCurrentProgress]="false">
        <ostrel-icon icon="check" size="xxxlg" theme="success" />
      </ostrel-progress-circle>
    </div>
  `,
})
export default class ProgressCirclePage {}
