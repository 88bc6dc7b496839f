import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { KvrSliderModule } from './slider.module';

@Component({
  imports: [KvrSliderModule, ReactiveFormsModule],
  template: `
    <h1>Slider</h1>
    <p>A number: {{ amount.value }}</p>
    <ostrel-slider [formControl]="amount" />
    <p>In steps: {{ dose.value }}</p>
    <ostrel-slider theme="success" [max]="50" [step]="5" [showTicks]="true" [formControl]="dose" />
    <p>A range: {{ hours.value.join(' to ') }}</p>
    <ostrel-slider
      [max]="24"
      [step]="0.5"
      [rangePicker]="true"
      [fillLeft]="true"
      [fillRight]="true"
      fillLeftClass="kvr-u-color-bg--warning"
      fillRightClass="kvr-u-color-bg--alert"
      [formControl]="hours"
    />
    <p>Both ends at once: {{ middle.value.join(' to ') }}</p>
    <ostrel-slider theme="secondary" [rangePicker]="true" [syncMovement]="true" [formControl]="middle" />
    <p>Disabled</p>
    <ostrel-slider [formControl]="fixed" />
  `,
})
export default class SliderPage {
  protected readonly amount = new FormControl(30);
  protected readonly dose = new FormControl(0);
  protected readonly hours = new FormControl([8, 17.5], { nonNullable: true });
  protected readonly middle = new FormControl([0, 100], { nonNullable: true });
  protected readonly fixed = new FormControl({ value: 60, disabled: true });
}
