import { Pipe, type PipeTransform } from '@angular/core';
import type { SolvanceSortDirection } from '../styling';

export interface SolvanceSortOption {
  direction: SolvanceSortDirection | `${SolvanceSortDirection}`;
  field: string | null;
}

/** Sorts the list in place by one field: ascending for "asc", descending for any other direction. */
@Pipe({ name: 'sort', standalone: false })
export class SolvanceSortPipe implements PipeTransform {
  transform<T extends object>(list: T[] | null, { direction, field }: SolvanceSortOption): T[] | null {
    const key = field as keyof T;
    const order = (a: T, b: T): number => (a[key] > b[key] ? 1 : a[key] < b[key] ? -1 : 0);
    return list && list.sort((a, b) => (direction === 'asc' ? order(a, b) : order(b, a)));
  }
}
