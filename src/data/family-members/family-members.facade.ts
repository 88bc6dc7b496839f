import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { createSelector, Store } from '@ngrx/store';
import { ownRecord } from '~/util';
import { distinctUntilChanged, filter, map, of, startWith, switchMap, type Observable } from 'rxjs';
import { FamilyMemberActions, FamilyMembersActions, familyMembersFeature } from './family-members.store';
import type { FamilyMember } from './family-member';

const { selectErrors, selectIsListLoaded } = familyMembersFeature;
const selectIsListMissing = createSelector(selectErrors, selectIsListLoaded, (error, isLoaded) => !!error && !isLoaded);

/** The people for whom the member keeps medications, appointments and notes. */
@Injectable({ providedIn: 'root' })
export class FamilyMembersFacadeService {
  private readonly store = inject(Store);
  private readonly held = this.store.selectSignal(familyMembersFeature.selectFamilyMember);

  readonly familyMembers$ = this.store.select(familyMembersFeature.selectFamilyMembers);
  /** The one last loaded, for whichever page. */
  readonly familyMember$ = this.store.select(familyMembersFeature.selectFamilyMember);
  readonly familyMembersIsLoading$ = this.store.select(familyMembersFeature.selectIsLoading);
  readonly isListLoaded$ = this.store.select(familyMembersFeature.selectIsListLoaded);
  /** The list could not be loaded, so a form can't offer anybody. */
  readonly isListMissing$ = this.store.select(selectIsListMissing);
  readonly hasFailed$ = this.store.select(selectErrors).pipe(map(error => !!error));
  /** Tells a page that its member may try again. */
  readonly saveFailed$: Observable<unknown> = inject(Actions).pipe(
    ofType(
      FamilyMembersActions.addNewFamilyMemberFailed,
      FamilyMembersActions.editFamilyMemberFailed,
      FamilyMembersActions.deleteFamilyMemberFailed,
    ),
  );

  /** One person once they have come. */
  familyMemberWithId$(id: string): Observable<FamilyMember | null> {
    return this.familyMember$.pipe(ownRecord(({ _id }) => _id === id));
  }

  /** For whom a record is kept, loaded along with it; nobody for the member's own. */
  personOf$(record$: Observable<{ familyMemberId?: string | null } | null | undefined>): Observable<FamilyMember | null> {
    return record$.pipe(
      filter(record => !!record),
      map(({ familyMemberId }) => familyMemberId),
      distinctUntilChanged(),
      switchMap(id => {
        if (!id) return of(null);
        this.loadFamilyMember(id);
        // Their own page empties the store when it closes.
        return this.familyMemberWithId$(id).pipe(
          filter(member => !!member),
          startWith(null),
        );
      }),
    );
  }

  loadFamilyMembers(): void {
    this.store.dispatch(FamilyMembersActions.loadFamilyMembers());
  }

  loadFamilyMember(id: string): void {
    this.store.dispatch(FamilyMemberActions.loadFamilyMember({ payload: id }));
  }

  addNewFamilyMember(member: FormData): void {
    this.store.dispatch(FamilyMembersActions.addNewFamilyMember({ payload: member }));
  }

  editFamilyMember(member: FormData): void {
    this.store.dispatch(FamilyMembersActions.editFamilyMember({ payload: member }));
  }

  deleteFamilyMember(id: string): void {
    this.store.dispatch(FamilyMembersActions.deleteFamilyMember({ payload: id }));
  }

  /** For a page that closes: what another one has loaded since stays. */
  resetFamilyMemberData(id: string): void {
    if (this.held()?._id === id) this.store.dispatch(FamilyMembersActions.familyMenberDataReset());
  }
}
