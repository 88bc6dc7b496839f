/*
 * Declares the equalizer, parallax and ripple directives and exports the same list, so one import
 * brings all three.
 */
import { NgModule } from '@angular/core';
import { KvrEqualizerDirective } from './equalizer.directive';
import { KvrParallaxDirective } from './parallax.directive';
import { KvrRippleDirective } from './ripple.directive';

const directives = [KvrEqualizerDirective, KvrParallaxDirective, KvrRippleDirective];

@NgModule({ declarations: directives, exports: directives })
export class KvrEffectsModule {}
