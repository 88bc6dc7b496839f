/*
 * A gallery page with three banners, one under the other: a picture with a position per
 * breakpoint, a gradient alone, and a picture that stays in place. The first and the last share
 * the picture field.
 */
import { Component } from '@angular/core';
import { KvrHeroModule } from './hero.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * The first banner leaves out md and type, so the hero's defaults fill them in: the picture lies
 * at "left 50%" for sm, "0% 0%" for md and "center 20%" for lg. The empty block of 600 pixels at
 * the end gives the page room to scroll, without which the fixed picture would show no effect.
 */
@Component({
  imports: [KvrHeroModule],
  template: `
    <h1>Hero</h1>
    <ostrel-hero
      backgroundColor="focus"
      blendMode="multiply"
      centerAlign="both"
      [backgroundUrl]="picture"
      [minHeight]="260"
      [padding]="24"
      [bottomOffset]="24"
      [responsiveBgPosition]="{ sm: { x: 'left', y: 50 }, lg: { x: 'center', y: 20 } }"
    >
      <div class="kvr-u-text-center">
        <h2>Your health in one place</h2>
        <div class="kvr-c-hero--separator kvr-c-hero--separator-centered"></div>
        <p>Medications, appointments and notes</p>
      </div>
    </ostrel-hero>
    <ostrel-hero flexDirection="row" backgroundImage="linear-gradient(#e6fbff, #fff)" [minHeight]="120" [padding]="24">
      <p>A gradient without a picture</p>
    </ostrel-hero>
    <ostrel-hero fixedParallax centerAlign="both" [backgroundUrl]="picture" [minHeight]="300">
      <h2>The picture stays while the page scrolls</h2>
    </ostrel-hero>
    <div style="height: 600px"></div>
  `,
})
export default class HeroPage {
  protected readonly picture = '/ostrel-assets/img/auth-container-bg.png';
}
