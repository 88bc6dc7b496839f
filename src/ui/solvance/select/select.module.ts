/*
 * Bundles the select with its options and option groups for import as one module.
 */
import { NgModule } from '@angular/core';
import { PanelDirective } from '~/ui/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceInputModule } from '../input';
import { SolvanceOptionGroupComponent } from './option-group.component';
import { SolvanceOptionComponent } from './option.component';
import { SolvanceSelectComponent } from './select.component';

/**
 * One list serves as declarations and exports, so a component added here is at once usable by
 * importing modules.
 */
const components = [SolvanceSelectComponent, SolvanceOptionComponent, SolvanceOptionGroupComponent];

@NgModule({ imports: [PanelDirective, SolvanceIconModule, SolvanceInputModule], declarations: components, exports: components })
export class SolvanceSelectModule {}
