import { Component } from '@angular/core';
import { SolvanceButtonModule } from '../button';
import { SolvanceHeroModule } from './hero.module';

@Component({
  imports: [SolvanceButtonModule, SolvanceHeroModule],
  template: `
    <h1>Hero</h1>
    @for (alignment of alignments; track alignment) {
      <hero
        backgroundColor="primary"
        paddingTop="medium"
        paddingBottom="medium"
        [alignment]="alignment"
        [textAlignment]="alignment"
      >
        <hero-headline>Your health, in one place</hero-headline>
        <hero-statement>Aligned {{ alignment }}</hero-statement>
        <hero-action><button solvance-button variant="basic-reverse">Begin</button></hero-action>
      </hero>
    }
    <hero
      backgroundColor="primary"
      backgroundSize="cover"
      [backgroundImage]="picture"
      [overlayOptions]="{ color: 'primary', opacity: 0.8 }"
    >
      <hero-headline>Over a tinted picture</hero-headline>
      <hero-description>The tint keeps the text readable.</hero-description>
    </hero>
  `,
})
export default class HeroPage {
  protected readonly alignments = ['left', 'center', 'right'] as const;
  protected readonly picture = 'data:image/svg+xml,' + encodeURIComponent(waves);
}

const waves = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 10"><path d="M0 5q5-6 10 0t10 0 10 0 10 0v5H0z" fill="#000"/></svg>`;
