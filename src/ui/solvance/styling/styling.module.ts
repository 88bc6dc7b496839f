import { NgModule } from '@angular/core';
import { SolvanceColorDirective } from './color.directive';
import { SolvanceSizeDirective } from './size.directive';

const directives = [SolvanceColorDirective, SolvanceSizeDirective];

/** Attributes that style any element from the theme's tokens. */
@NgModule({ declarations: directives, exports: directives })
export class SolvanceStylingModule {}
