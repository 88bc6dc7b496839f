/*
 * Declares the sort directive and its header from one list and exports the same list, so templates
 * get both.
 */
import { NgModule } from '@angular/core';
import { KvrIconModule } from '../icon';
import { KvrSortHeaderComponent } from './sort-header.component';
import { KvrSortDirective } from './sort.directive';

const parts = [KvrSortDirective, KvrSortHeaderComponent];

@NgModule({ declarations: parts, imports: [KvrIconModule], exports: parts })
export class KvrSortModule {}
