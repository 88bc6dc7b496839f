import { Component } from '@angular/core';
import { SolvanceAccordionModule } from './accordion.module';

@Component({
  imports: [SolvanceAccordionModule],
  template: `
    <h1>Accordion</h1>
    <h2>One at a time</h2>
    <solvance-accordion>
      @for (question of questions; track question) {
        <solvance-accordion-item [expanded]="$first" [disabled]="$last">
          <solvance-accordion-item-header>{{ question }}</solvance-accordion-item-header>
          <solvance-accordion-item-content>
            Open the tab and add it with the plus sign. It then appears in your list, and you are reminded in time.
          </solvance-accordion-item-content>
        </solvance-accordion-item>
      }
    </solvance-accordion>
    <h2>Several, marks before the text, coloured when open</h2>
    <solvance-accordion multi togglePosition="before">
      @for (question of questions; track question) {
        <solvance-accordion-item expandedHeaderColor="primary" toggleColor="secondary">
          <solvance-accordion-item-header>{{ question }}</solvance-accordion-item-header>
          <solvance-accordion-item-content>In your profile.</solvance-accordion-item-content>
        </solvance-accordion-item>
      }
    </solvance-accordion>
    <h2>Alone, with a mark of its own</h2>
    <solvance-accordion-item togglePosition="after">
      <solvance-accordion-item-header>
        Details
        <solvance-accordion-item-toggle>more</solvance-accordion-item-toggle>
      </solvance-accordion-item-header>
      <solvance-accordion-item-content>Content</solvance-accordion-item-content>
    </solvance-accordion-item>
  `,
})
export default class AccordionPage {
  protected readonly questions = ['How do I add a medication?', 'Who can see my notes?', 'May I change my country?'];
}
