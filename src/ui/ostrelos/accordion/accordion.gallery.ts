import { Component } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrAccordionModule } from './accordion.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrAccordionModule, KvrButtonModule],
  template: `
    <h1>Accordion</h1>
    <h2>One at a time</h2>
    @for (question of questions; track question) {
      <ostrel-accordion group="questions" [expanded]="$first" [disabled]="$last">
        <ostrel-accordion-static>{{ question }}</ostrel-accordion-static>
        <ostrel-accordion-expanded>
          Open the tab and add it with the plus sign. It then appears in your list, and you are reminded in time.
        </ostrel-accordion-expanded>
      </ostrel-accordion>
    }

    <h2>With a button of its own</h2>
    <ostrel-accordion #blocks expanded isCondensed [accordionHeaderBorder]="true" [expandedBorder]="false">
      <ostrel-accordion-static><h3>Blocks</h3></ostrel-accordion-static>
      <ostrel-accordion-close>
        <button
          ostrel-icon-button
          size="xxlg"
          theme="accent2"
          alt="Blocks"
          [attr.aria-expanded]="blocks.expanded"
          [icon]="blocks.expanded ? 'keyboard_arrow_up' : 'keyboard_arrow_down'"
        ></button>
      </ostrel-accordion-close>
      <ostrel-accordion-static-raw>Always shown</ostrel-accordion-static-raw>
      <ostrel-accordion-expanded>Text, picture, table</ostrel-accordion-expanded>
    </ostrel-accordion>

    <h2>On a card</h2>
    <div class="kvr-c-accordion--raised">
      <ostrel-accordion theme="alert" expanded [arrowIconRight]="false">
        <ostrel-accordion-static>Its arrow on the left</ostrel-accordion-static>
        <ostrel-accordion-expanded>And a line in the colour of its theme</ostrel-accordion-expanded>
      </ostrel-accordion>
      <ostrel-accordion [showIcon]="false">
        <ostrel-accordion-static>Without an arrow</ostrel-accordion-static>
        <ostrel-accordion-expanded>The header is the button.</ostrel-accordion-expanded>
      </ostrel-accordion>
      <ostrel-accordion bgTheme="secondary" expanded>
        <ostrel-accordion-static>Coloured</ostrel-accordion-static>
        <ostrel-accordion-expanded>From top to bottom</ostrel-accordion-expanded>
      </ostrel-accordion>
      <ostrel-accordion bgTheme="success" expanded separateContent>
        <ostrel-accordion-static>Coloured</ostrel-accordion-static>
        <ostrel-accordion-expanded>In the header alone</ostrel-accordion-expanded>
      </ostrel-accordion>
      <ostrel-accordion expandedHeaderBg="primary-alt" contentBg="#f4f4f4" expanded>
        <ostrel-accordion-static>Coloured</ostrel-accordion-static>
        <ostrel-accordion-expanded>While open</ostrel-accordion-expanded>
      </ostrel-accordion>
    </div>
  `,
})
export default class AccordionPage {
  protected readonly questions = ['How do I add a medication?', 'Who can see my notes?', 'May I change my country?'];
}
