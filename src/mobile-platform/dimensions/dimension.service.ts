import { inject, Injectable } from '@angular/core';
import { filterDefinedValues } from '~/util';
import { map, type Observable } from 'rxjs';
import { PersonProfileFacadeService } from '../profile/profile.facade';
import { DimensionApiService } from './dimensions-api.service';
import { DimensionsFacadeService } from './dimensions.facade';
import type { CustomData, Dimension, Dimensions } from './dimensions.model';

/** The member's country and company, for the screens. */
@Injectable({ providedIn: 'root' })
export class DimensionService {
  private readonly api = inject(DimensionApiService);
  private readonly facade = inject(DimensionsFacadeService);

  /** The parts of the member's variation, the country first; one empty text while no member is known. */
  readonly userDimensions$ = inject(PersonProfileFacadeService).current$.pipe(
    map(profile => (profile?.variation ?? '').split(':')),
  );
  readonly dimensions$ = this.facade.dimensions$.pipe(filterDefinedValues());

  /** Loads the dimensions again and follows one of them. */
  getByHierarchyId$(hierarchyId: string): Observable<Dimension | undefined> {
    this.loadUserDimensions();
    return this.dimensions$.pipe(map(dimensions => dimensions[hierarchyId]));
  }

  /** Follows one entry of a dimension's custom data; loads nothing. */
  getCustomDataByUID$<T>(hierarchyId: string, uid: string): Observable<T | undefined> {
    return this.dimensions$.pipe(map(dimensions => this.findCustomData<T>(dimensions[hierarchyId]?.customData, uid)));
  }

  loadUserDimensions(): void {
    this.facade.load();
  }

  /** The dimensions of a company, for somebody who is not its member yet. */
  getBySecret(secret: object): Observable<Dimensions> {
    return this.api.getBySecret(secret);
  }

  getVariationBySecret(secret: object): Observable<{ variation?: string }> {
    return this.api.getVariationBySecret(secret);
  }

  findCustomData<T>(customData: CustomData | undefined, uid: string): T | undefined {
    return customData?.find(entry => entry.uid === uid)?.data as T | undefined;
  }
}
