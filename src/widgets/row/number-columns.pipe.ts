import { Pipe, type PipeTransform } from '@angular/core';

/** As many entries as there are columns to draw. */
@Pipe({ name: 'numberColumns', standalone: false })
export class NumberColumnsPipe implements PipeTransform {
  transform(count: number | string | null | undefined): unknown[] {
    const length = Math.floor(Number(count));
    return length > 0 ? Array.from({ length }) : [];
  }
}
