/*
 * Draws the same five steps in four looks, with the inputs of each stepper derived from the name
 * of its look. Step 3, a sub-step, is selected, so its main step `Family` is active too, and the
 * group before it is complete. The last step is disabled and cannot be selected by a click.
 */
import { Component } from '@angular/core';
import { KvrStepperModule } from './stepper.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrStepperModule],
  template: `
    <h1>Stepper</h1>
    @for (look of looks; track look) {
      <h2>{{ look }}</h2>
      <ostrel-stepper
        [selectedIndex]="3"
        [allowNavigation]="look !== 'In a column'"
        [coloredBar]="look !== 'Plain'"
        [isInline]="look === 'Labels beside'"
        [isVertical]="look === 'In a column'"
        [collapsedVerticalStepper]="look === 'Labels beside'"
        [bgTheme]="look === 'Labels beside' ? 'accent1' : ''"
      >
        <ostrel-step title="You" description="Name and birthday">Who are you?</ostrel-step>
        <ostrel-step isSubStep tooltipText="Your address">Where do you live?</ostrel-step>
        <ostrel-step title="Family">Whom do you care for?</ostrel-step>
        <ostrel-step isSubStep title="Children">How old are they?</ostrel-step>
        <ostrel-step title="Insurance" isDisabled>Who pays?</ostrel-step>
      </ostrel-stepper>
    }
  `,
})
export default class StepperPage {
  /**
   * These names are headings and also the values that the template compares with; one renamed here
   * alone would lose its settings.
   */
  protected readonly looks = ['Plain', 'With its progress', 'Labels beside', 'In a column'];
}
