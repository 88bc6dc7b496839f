import { Injectable } from '@angular/core';
import type { TokenValues } from './theme';

export enum SolvanceTypographyType {
  BODY = 'body',
  BUTTON = 'button',
  CAPTION = 'caption',
  DISPLAY = 'display',
  FOOTNOTE = 'footnote',
  HEADLINE = 'headline',
  TITLE = 'title',
}

type Font = [family: string, weight: string, size: number, lineHeight: number];

const properties = ['font-family', 'font-style', 'font-weight', 'font-size', 'line-height', 'letter-spacing'];

const tokensOf = (fonts: Record<string, Font>): TokenValues =>
  Object.fromEntries(
    Object.entries(fonts).flatMap(([name, [family, weight, size, lineHeight]]) => {
      const values = [family, 'normal', weight, `${size}px`, `${lineHeight}px`, 'normal'];
      return properties.map((property, index) => [`--${property}-${name}`, values[index]]);
    }),
  );

const text = 'Noto Sans';
const display = 'BFC Display';

const typeScale: Record<SolvanceTypographyType, TokenValues> = {
  body: tokensOf({ body: [text, 'normal', 16, 24] }),
  button: tokensOf({ 'button-1': [text, '600', 16, 24], 'button-2': [text, '600', 14, 20], 'button-3': [text, '600', 12, 16] }),
  caption: tokensOf({ 'caption-1': [text, 'normal', 13, 16], 'caption-2': [text, 'normal', 12, 16] }),
  display: tokensOf({
    'display-1': [display, 'bold', 64, 80],
    'display-2': [display, 'bold', 56, 72],
    'display-3': [display, 'bold', 48, 64],
  }),
  footnote: tokensOf({ footnote: [text, 'normal', 14, 20] }),
  headline: tokensOf({ 'headline-1': [text, '600', 20, 28], 'headline-2': [text, '600', 16, 24] }),
  title: tokensOf({
    'title-1': [display, 'bold', 40, 48],
    'title-2': [display, 'bold', 32, 40],
    'title-3': [display, 'normal', 24, 32],
  }),
};

/** The type scale, which every theme is written with. */
@Injectable({ providedIn: 'root' })
export class SolvanceTypographyService {
  getTypographySet(category: `${SolvanceTypographyType}`): TokenValues;
  getTypographySet(category: string): TokenValues | undefined;
  getTypographySet(category: string): TokenValues | undefined {
    return Object.values<string>(SolvanceTypographyType).includes(category)
      ? typeScale[category as SolvanceTypographyType]
      : undefined;
  }

  /** The six entries of one type name, without values if the category lacks it. */
  getTypography(category: string, name: string): Record<string, string | undefined> | undefined {
    const tokens = this.getTypographySet(category);
    return tokens && Object.fromEntries(properties.map(property => `--${property}-${name}`).map(key => [key, tokens[key]]));
  }
}
