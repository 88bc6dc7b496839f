/*
 * Shows the select in six fields on one page, each set up differently: required with a
 * placeholder, multiple with groups and a select-all row, with typeahead, with long texts,
 * disabled, and read-only. The class keeps no state beyond two constant lists, which the template
 * loops over to make options. Chosen values are preset in the template, so a filled field can be
 * seen without a click.
 */
import { Component } from '@angular/core';
import { SolvanceFormFieldModule } from '../form-field';
import { SolvanceSelectModule } from './select.module';

@Component({
  imports: [SolvanceFormFieldModule, SolvanceSelectModule],
  template: `
    <h1>Select</h1>
    <solvance-control>
      <solvance-label>Contact method</solvance-label>
      <solvance-select placeholder="Choose one" required>
        @for (way of ways; track way) {
          <solvance-option [value]="way" [disabled]="way === 'Letter'">{{ way }}</solvance-option>
        }
      </solvance-select>
      <solvance-hint>Type a letter, or use the arrow keys</solvance-hint>
    </solvance-control>
    <solvance-control>
      <solvance-label>Several</solvance-label>
      <solvance-select multiple [value]="['Call', 'Letter']">
        <solvance-option selectAll>All</solvance-option>
        <solvance-option-group label="By phone">
          <solvance-option value="Call">Call</solvance-option>
          <solvance-option value="Text">Text message</solvance-option>
        </solvance-option-group>
        <solvance-option-group label="By post">
          <solvance-option value="Letter">Letter</solvance-option>
        </solvance-option-group>
      </solvance-select>
    </solvance-control>
    <solvance-control>
      <solvance-label>Typeahead</solvance-label>
      <solvance-select typeahead value="Call" [clear]="false">
        @for (way of ways; track way) {
          <solvance-option [value]="way">{{ way }}</solvance-option>
        }
      </solvance-select>
    </solvance-control>
    <solvance-control>
      <solvance-label>Long options</solvance-label>
      <solvance-select>
        @for (address of addresses; track address) {
          <solvance-option [value]="address">{{ address }}</solvance-option>
        }
      </solvance-select>
    </solvance-control>
    <solvance-control>
      <solvance-label>Disabled</solvance-label>
      <solvance-select disabled><solvance-option value="Call">Call</solvance-option></solvance-select>
    </solvance-control>
    <solvance-control>
      <solvance-label>Read-only</solvance-label>
      <solvance-select readonly value="Call"><solvance-option value="Call">Call</solvance-option></solvance-select>
    </solvance-control>
  `,
})
export default class SelectPage {
  /**
   * Options are tracked by the text itself, so each entry must be unique. The template compares
   * with 'Letter' to disable one option and presets 'Call' in the typeahead field; renaming either
   * here means changing it there too.
   */
  protected readonly ways = ['Text message', 'Call', 'Letter', 'E-mail', 'Video call', 'Visit', 'Fax', 'Messenger'];
  /**
   * A short text beside a very long one shows how the panel and the field cope with an option
   * wider than they are.
   */
  protected readonly addresses = ['ada@acme.example', 'augusta.ada.king.countess.of.lovelace@a-long-company-name.example'];
}
