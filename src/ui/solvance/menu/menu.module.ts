/*
 * Bundles the menu with its label and its items. One list serves as declarations and exports, so a
 * part added there reaches importers too.
 */
import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { SolvanceMenuItemComponent, SolvanceMenuLabelComponent } from './menu-parts.component';
import { SolvanceMenuComponent } from './menu.component';

const parts = [SolvanceMenuComponent, SolvanceMenuItemComponent, SolvanceMenuLabelComponent];

@NgModule({ declarations: parts, imports: [NgTemplateOutlet], exports: parts })
export class SolvanceMenuModule {}
