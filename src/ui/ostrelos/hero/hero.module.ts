/*
 * Declares and exports the hero, and imports NgTemplateOutlet for its template, since a component
 * that isn't standalone takes its template's directives from its module.
 */
import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { KvrHeroComponent } from './hero.component';

@NgModule({ declarations: [KvrHeroComponent], imports: [NgTemplateOutlet], exports: [KvrHeroComponent] })
export class KvrHeroModule {}
