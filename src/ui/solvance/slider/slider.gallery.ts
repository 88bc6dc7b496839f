/*
 * Shows the slider in five states: plain, with steps, with two thumbs, disabled and upright. Most
 * settings stand in the template. Two sliders get theirs in code once the view exists, and a
 * second check then draws them.
 */
import { type AfterViewInit, ChangeDetectorRef, Component, ViewChild, inject } from '@angular/core';
import { SolvanceSliderComponent } from './slider.component';
import { SolvanceSliderModule } from './slider.module';

const range = 'A slider with two thumbs carries the role "range" and both values, by which callers know it.';
/**
 * Both constants are keyed by accessibility rule ids, each with the reason why a finding is
 * accepted here.
 */
export const allowed = { 'aria-roles': range, 'aria-allowed-attr': range, 'aria-valid-attr-value': range };

@Component({
  imports: [SolvanceSliderModule],
  template: `
    <h1>Slider</h1>
    <solvance-slider aria-label="Pain" [value]="4" max="10" />
    <solvance-slider #labelled aria-label="Dose" [value]="25" step="5" />
    <solvance-slider aria-label="Range" [value]="[20, 70]" />
    <solvance-slider aria-label="Disabled" [value]="[20, 70]" disabled />
    <solvance-slider #upright aria-label="Upright" [value]="30" />
  `,
})
export default class SliderPage implements AfterViewInit {
  private readonly changes = inject(ChangeDetectorRef);
  @ViewChild('labelled') private readonly labelled!: SolvanceSliderComponent;
  @ViewChild('upright') private readonly upright!: SolvanceSliderComponent;

  ngAfterViewInit(): void {
    Object.assign(this.labelled, { thumbLabel: true, tickInterval: 2 });
    this.upright.vertical = true;
    // This hook runs after the view has been checked, so what was just set shows only through
    // another check.
    this.changes.detectChanges();
  }
}
