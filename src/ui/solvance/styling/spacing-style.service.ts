/*
 * Goes through the spacing scale and hands the style service a set of rules for margin and for
 * padding at each step. The class names end in the step, which is how `SolvanceSpacingDirective`
 * puts them together.
 */
import { Injectable, inject } from '@angular/core';
import { SolvanceSpacing } from './spacing';
import { SolvanceStyleService } from './style.service';

/** Writes the margin and padding classes of every step, once, when it is created. */
@Injectable({ providedIn: 'root' })
export class SolvanceSpacingStyleService {
  private readonly styles = inject(SolvanceStyleService);

  constructor() {
    for (const step of Object.values(SolvanceSpacing)) {
      this._setPropertyStyle('margin', step);
      this._setPropertyStyle('padding', step);
    }
  }

  private _setPropertyStyle(property: 'margin' | 'padding', step: SolvanceSpacing): void {
    // The step's first letter is cut off: `s16` becomes `16px`. `AUTO` is used as it is.
    const length = step === SolvanceSpacing.AUTO ? step : `${step.slice(1)}px`;
    const write = (name: string, ...sides: string[]): void =>
      this.styles.setStyles(
        `.solvance-${property}${name}-${step}`,
        Object.fromEntries(sides.map(side => [property + side, length])),
      );
    // An empty side leaves the bare property, so `.solvance-margin-s16` sets `margin: 16px` on all
    // four sides.
    write('', '');
    for (const side of ['-top', '-right', '-bottom', '-left']) write(side, side);
    // The axes have no property of their own here: `-x` sets left and right, `-y` top and bottom.
    write('-x', '-left', '-right');
    write('-y', '-top', '-bottom');
  }
}
