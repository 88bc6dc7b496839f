/*
 * Makes the `theme` attribute work in the templates of those who import it.
 */
import { NgModule } from '@angular/core';
import { SolvanceThemeDirective } from './theme.directive';

@NgModule({ declarations: [SolvanceThemeDirective], exports: [SolvanceThemeDirective] })
export class SolvanceThemeModule {}
