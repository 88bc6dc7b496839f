/*
 * Gathers the fields, tabs and help link from which panels are built, so that one import is enough
 * to use them. The form and Solvance modules serve the templates of these parts and aren't
 * exported: a panel that writes `ngModel` or a Solvance tag itself has to import their modules
 * too.
 */
import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { FormsModule } from '@angular/forms';
import {
  SolvanceFormFieldModule,
  SolvanceInputModule,
  SolvanceRadioModule,
  SolvanceSelectModule,
  SolvanceSlideToggleModule,
  SolvanceTabsModule,
  SolvanceTooltipModule,
} from 'ostrelos-ui-components/experimental-solvance';
import {
  MpNumberFieldComponent,
  MpRadioFieldComponent,
  MpSelectFieldComponent,
  MpTextFieldComponent,
  MpToggleFieldComponent,
  MpTokenFieldComponent,
} from './field-kinds.component';
import { MpFieldsComponent } from './fields.component';
import { MpHelpComponent } from './help.component';
import { MpTabDirective, MpTabsComponent } from './tabs.component';

/**
 * Used for both declarations and exports, so a part added here is at once available to the modules
 * that import this one.
 */
const parts = [
  MpFieldsComponent,
  MpHelpComponent,
  MpNumberFieldComponent,
  MpRadioFieldComponent,
  MpSelectFieldComponent,
  MpTabDirective,
  MpTabsComponent,
  MpTextFieldComponent,
  MpToggleFieldComponent,
  MpTokenFieldComponent,
];

/** The parts from which the panels of all block types are built. */
@NgModule({
  declarations: parts,
  imports: [
    CommonModule,
    FormsModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceRadioModule,
    SolvanceSelectModule,
    SolvanceSlideToggleModule,
    SolvanceTabsModule,
    SolvanceTooltipModule,
  ],
  exports: [...parts, CommonModule],
})
export class MpPanelModule {}
