/*
 * Fills the page's style sheet with one class per type name, whose font properties read CSS
 * variables. The two lists differ in how a variable is named, so each has a method that hands
 * `write` its selector and its naming function.
 */
import { Injectable, inject } from '@angular/core';
import { SOLVANCE_LEGACY_TYPE_NAMES, SOLVANCE_TYPE_NAMES } from '../theme/type-names';
import { SolvanceStyleService } from './style.service';

const properties = ['font-family', 'font-style', 'font-size', 'font-weight', 'line-height', 'letter-spacing'];

/** Writes a class for every type name, once, when it is created. */
@Injectable({ providedIn: 'root' })
export class SolvanceTypographyStyleService {
  private readonly styles = inject(SolvanceStyleService);

  /**
   * New rules go to the end of the sheet, so current types stand behind legacy ones.
   */
  constructor() {
    for (const name of SOLVANCE_LEGACY_TYPE_NAMES) this._setPropertyStyleLegacyFormat(name);
    for (const name of SOLVANCE_TYPE_NAMES) this._setPropertyStyle(name);
  }

  /**
   * The name comes first: "h1" reads `--h1-font-size`.
   */
  private _setPropertyStyleLegacyFormat(name: string): void {
    this.write(`.solvance-${name}`, property => `--${name}-${property}`);
  }

  /**
   * The property comes first: "title-3" reads `--font-family-title-3`.
   */
  private _setPropertyStyle(name: string): void {
    this.write(`.solvance-typography-${name}`, property => `--${property}-${name}`);
  }

  private write(selector: string, token: (property: string) => string): void {
    this.styles.setStyles(selector, Object.fromEntries(properties.map(property => [property, `var(${token(property)})`])));
  }
}
