/*
 * Declares the list components and exports the same ones, so importers can use their selectors.
 */
import { NgModule } from '@angular/core';
import { KvrListComponent, KvrListItemComponent, KvrNavListComponent } from './list.component';

const components = [KvrListComponent, KvrListItemComponent, KvrNavListComponent];

@NgModule({ declarations: components, exports: components })
export class KvrListModule {}
