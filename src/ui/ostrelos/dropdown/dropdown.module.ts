/*
 * Declares and exports the three dropdown components; `NgTemplateOutlet` is imported here because
 * components that are not standalone get their template directives from their module.
 */
import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { KvrDropdownItemComponent, KvrDropdownLabelComponent } from './dropdown-parts.component';
import { KvrDropdownComponent } from './dropdown.component';

const parts = [KvrDropdownComponent, KvrDropdownItemComponent, KvrDropdownLabelComponent];

@NgModule({ declarations: parts, imports: [NgTemplateOutlet], exports: parts })
export class KvrDropdownModule {}
