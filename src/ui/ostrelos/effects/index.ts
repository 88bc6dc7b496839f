export * from './effects.module';
export * from './equalizer.directive';
export * from './parallax.directive';
export * from './ripple.directive';
