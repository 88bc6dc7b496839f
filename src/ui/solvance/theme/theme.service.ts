import { DOCUMENT, Injectable, inject } from '@angular/core';
import type { SolvanceTheme, TokenValues } from './theme';
import { SOLVANCE_THEMES } from './themes';
import { SolvanceTypographyService, SolvanceTypographyType } from './typography.service';

/** A map of tokens that may hold further maps. */
export interface NestedTokens {
  [name: string]: string | null | undefined | NestedTokens;
}

type Values = Record<string, string | null | undefined>;

/** Writes a theme's tokens as custom properties onto an element, from which everything inside inherits them. */
@Injectable({ providedIn: 'root' })
export class SolvanceThemeService {
  private readonly root = inject(DOCUMENT).documentElement;
  private readonly typography = inject(SolvanceTypographyService);
  private readonly themes = [...SOLVANCE_THEMES.values()];
  private active = SOLVANCE_THEMES.get('solvanceLight');
  private container: HTMLElement = this.root;

  getAllThemes(): SolvanceTheme[] {
    return this.themes;
  }

  /** The theme activated last: nothing, if its key was unknown. */
  getActiveTheme(): SolvanceTheme | undefined {
    return this.active;
  }

  setThemeContainerElement(element: HTMLElement): void {
    this.container = element;
  }

  restoreDefaultThemeContainerElement(): void {
    this.container = this.root;
  }

  /** Tokens that only the previous theme had keep their values. An unknown key writes nothing. */
  setActiveTheme(key: string, element = this.container): void {
    this.active = SOLVANCE_THEMES.get(key);
    if (!this.active) return;
    const scale = Object.values(SolvanceTypographyType).map(type => this.typography.getTypographySet(type));
    const typography: TokenValues = Object.assign({}, ...scale, this.active.typographyProps);
    this.setProps(element, this.active.colorProps, typography, this.active.sizingProps);
  }

  /** Writes tokens over those of the theme, such as the colours that the server sends. */
  setProps(element: HTMLElement, colors: NestedTokens = {}, typography: NestedTokens = {}, sizing: Values = {}): void {
    const groups = [this.flattenObject(colors), this.flattenObjectWithPrefix(typography), sizing];
    for (const [name, value] of groups.flatMap(group => Object.entries(group))) element.style.setProperty(name, value ?? '');
  }

  /** Nested entries keep their own names. Empty values stay, and clear their property when written. */
  flattenObject(map: NestedTokens): Values {
    return Object.assign(
      {},
      ...Object.entries(map).map(([key, value]) => (isMap(value) ? this.flattenObject(value) : { [key]: value })),
    );
  }

  /** Nested entries are named after the key that holds them: `{ h1: { size } }` gives "--h1-size". Empty values fall out. */
  flattenObjectWithPrefix(map: NestedTokens, prefix = ''): Values {
    const flat = Object.entries(map).map(([key, value]) => {
      if (!value) return {};
      return isMap(value) ? this.flattenObjectWithPrefix(value, key) : { [prefix ? `--${prefix}-${key}` : key]: value };
    });
    return Object.assign({}, ...flat);
  }
}

function isMap(value: NestedTokens[string]): value is NestedTokens {
  return typeof value === 'object' && value !== null;
}
