/*
 * Bundles the styling directives into one module, so that a component that imports it can use them
 * all in its template.
 */
import { NgModule } from '@angular/core';
import { SolvanceColorDirective } from './color.directive';
import { SolvanceEqualizerDirective } from './equalizer.directive';
import { SolvanceGradientDirective } from './gradient.directive';
import { SolvanceOverlayDirective } from './overlay.directive';
import { SolvancePasswordRedactionDirective } from './password-redaction.directive';
import { SolvanceSizeDirective } from './size.directive';
import { SolvanceSpacingDirective } from './spacing.directive';
import { SolvanceStyleDirective } from './style.directive';
import { SolvanceTypeDirective } from './type.directive';

/**
 * Serves as both declarations and exports, so a directive added here is usable outside at once. It
 * has to be `standalone: false` to be declared.
 */
const directives = [
  SolvanceColorDirective,
  SolvanceEqualizerDirective,
  SolvanceGradientDirective,
  SolvanceOverlayDirective,
  SolvancePasswordRedactionDirective,
  SolvanceSizeDirective,
  SolvanceSpacingDirective,
  SolvanceStyleDirective,
  SolvanceTypeDirective,
];

/** Attributes that style any element from the theme's tokens. */
@NgModule({ declarations: directives, exports: directives })
export class SolvanceStylingModule {}
