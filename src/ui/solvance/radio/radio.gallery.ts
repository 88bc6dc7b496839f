import { Component } from '@angular/core';
import { SolvanceRadioModule } from './radio.module';

@Component({
  imports: [SolvanceRadioModule],
  template: `
    <h1>Radio button</h1>
    <solvance-radio-group value="PHONE" class="gallery-row">
      <solvance-radio-button value="SMS">Text message</solvance-radio-button>
      <solvance-radio-button value="PHONE">Call</solvance-radio-button>
      <solvance-radio-button value="POST" disabled>Letter</solvance-radio-button>
      <solvance-radio-button value="VISIT" labelPosition="before">Label first</solvance-radio-button>
    </solvance-radio-group>
    <solvance-radio-group value="a" disabled class="gallery-row">
      <solvance-radio-button value="a">Disabled group</solvance-radio-button>
      <solvance-radio-button value="b">Other</solvance-radio-button>
    </solvance-radio-group>
    <div class="gallery-row">
      <solvance-radio-button name="alone" checked>Without a group</solvance-radio-button>
      <solvance-radio-button name="alone">Same name</solvance-radio-button>
    </div>
  `,
})
export default class RadioPage {}
