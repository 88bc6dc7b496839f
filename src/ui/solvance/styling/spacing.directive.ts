import { Directive, ElementRef, Input, inject } from '@angular/core';
import { SolvanceSpacing } from './spacing';

type ShortKey = `${'m' | 'p'}${'' | 't' | 'r' | 'b' | 'l' | 'x' | 'y'}`;
type LongKey = `${'margin' | 'padding'}${'' | 'Top' | 'Right' | 'Bottom' | 'Left' | 'X' | 'Y'}`;

/** Steps of the spacing scale by side: `{ mt: 's32', paddingX: 's16' }`. */
export type SolvanceSpacingMap = Partial<Record<ShortKey | LongKey, `${SolvanceSpacing}`>>;

/** Each key with the start of its class: `mt` and `marginTop` with "solvance-margin-top". */
const classes = new Map<string, string>();
for (const property of ['margin', 'padding']) {
  for (const side of ['', 'top', 'right', 'bottom', 'left', 'x', 'y']) {
    const name = side ? `solvance-${property}-${side}` : `solvance-${property}`;
    classes.set(property.charAt(0) + side.charAt(0), name);
    classes.set(property + side.charAt(0).toUpperCase() + side.slice(1), name);
  }
}

/** Adds the margin and padding classes of a map. It never removes one: of two for the same side, the later step of the scale wins. */
@Directive({ selector: '[solvanceSpacing]', standalone: false })
export class SolvanceSpacingDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input('solvanceSpacing') set spacing(map: SolvanceSpacingMap | null | undefined) {
    for (const [key, step] of Object.entries(map ?? {})) {
      const name = classes.get(key);
      if (name && step && step.toUpperCase() in SolvanceSpacing) this.element.classList.add(`${name}-${step}`);
    }
  }
}
