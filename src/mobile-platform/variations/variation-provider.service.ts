/*
 * Turns the member's dimensions into one text and passes it on when that text changes.
 */
import { inject, Injectable } from '@angular/core';
import { distinctUntilChanged, map, type Observable } from 'rxjs';
import type { VariationProvider } from '../api/platform.config';
import { DimensionService } from '../dimensions/dimension.service';

/** Takes the variation from the signed-in member's profile. */
@Injectable()
export class VariationProviderService implements VariationProvider {
  /**
   * Joined before the comparison, as distinctUntilChanged would take two arrays with equal content
   * for different: "a" and "b" give "a:b".
   */
  private readonly variation = inject(DimensionService).userDimensions$.pipe(
    map(dimensions => dimensions.join(':')),
    distinctUntilChanged(),
  );

  variation$(): Observable<string> {
    return this.variation;
  }
}
