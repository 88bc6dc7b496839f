import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { createSelector, Store } from '@ngrx/store';
import { ownRecord } from '~/util';
import {
  catchError,
  combineLatest,
  distinctUntilChanged,
  EMPTY,
  filter,
  map,
  of,
  startWith,
  switchMap,
  type Observable,
} from 'rxjs';
import { FamilyMembersService } from './family-members.service';
import { FamilyMemberActions, FamilyMembersActions, familyMembersFeature } from './family-members.store';
import type { FamilyMember } from './family-member';

const { selectErrors, selectFamilyMembers, selectIsListLoaded } = familyMembersFeature;
const selectList = createSelector(selectFamilyMembers, selectIsListLoaded, (members, isLoaded) => ({ members, isLoaded }));
const selectIsListMissing = createSelector(selectErrors, selectIsListLoaded, (error, isLoaded) => !!error && !isLoaded);

/** The people for whom the member keeps medications, appointments and notes. */
@Injectable({ providedIn: 'root' })
export class FamilyMembersFacadeService {
  private readonly store = inject(Store);
  private readonly api = inject(FamilyMembersService);
  private readonly actions$ = inject(Actions);
  private readonly held = this.store.selectSignal(familyMembersFeature.selectFamilyMember);

  readonly familyMembers$ = this.store.select(familyMembersFeature.selectFamilyMembers);
  /** The person that was last loaded, by whichever page. */
  readonly familyMember$ = this.store.select(familyMembersFeature.selectFamilyMember);
  readonly familyMembersIsLoading$ = this.store.select(familyMembersFeature.selectIsLoading);
  readonly isListLoaded$ = this.store.select(familyMembersFeature.selectIsListLoaded);
  /** Whether the list could not be loaded, so that a form can't offer anybody. */
  readonly isListMissing$ = this.store.select(selectIsListMissing);
  /** Whether the list could not be loaded the last time, whatever else has failed. */
  readonly hasListFailed$ = this.actions$.pipe(
    ofType(FamilyMembersActions.loadFamilyMembersSuccess, FamilyMembersActions.loadFamilyMembersFailed),
    map(({ type }) => type === FamilyMembersActions.loadFamilyMembersFailed.type),
  );
  readonly hasFailed$ = this.store.select(selectErrors).pipe(map(error => !!error));
  /** Emits when a change could not be stored, so that a page lets the member try again. */
  readonly saveFailed$: Observable<unknown> = this.actions$.pipe(
    ofType(
      FamilyMembersActions.addNewFamilyMemberFailed,
      FamilyMembersActions.editFamilyMemberFailed,
      FamilyMembersActions.deleteFamilyMemberFailed,
    ),
  );

  /** The person with this id, or null until they are loaded. */
  familyMemberWithId$(id: string): Observable<FamilyMember | null> {
    return this.familyMember$.pipe(ownRecord(({ _id }) => _id === id));
  }

  /** The person for whom a record is kept, loaded as soon as the record is there; null for the member's own records. */
  personOf$(record$: Observable<{ familyMemberId?: string | null } | null | undefined>): Observable<FamilyMember | null> {
    return record$.pipe(
      filter(record => !!record),
      map(({ familyMemberId }) => familyMemberId),
      distinctUntilChanged(),
      switchMap(id => {
        if (!id) return of(null);
        this.loadFamilyMember(id);
        // Ignores that the store is emptied, as the person's own page does when it closes.
        return this.familyMemberWithId$(id).pipe(
          filter(member => !!member),
          startWith(null),
        );
      }),
    );
  }

  /** The people whom a form offers for its record: all, and also somebody who was deleted elsewhere if the record is kept for them. */
  familyMembersFor$(record$: Observable<{ familyMemberId?: string | null } | null | undefined>): Observable<FamilyMember[]> {
    const id$ = record$.pipe(
      map(record => record?.familyMemberId),
      distinctUntilChanged(),
    );
    return combineLatest([this.store.select(selectList), id$]).pipe(
      switchMap(([{ members, isLoaded }, id]) => {
        if (!id || !isLoaded || members.some(({ _id }) => _id === id)) return of(members);
        return this.api.getOneFamilyMember(id, { inBackground: true }).pipe(
          map(member => [...members, member]),
          catchError(() => EMPTY),
          startWith(members),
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

  /** A page that closes gives its id: a person that another page has loaded since then stays. */
  resetFamilyMemberData(id = this.held()?._id): void {
    if (this.held()?._id === id) this.store.dispatch(FamilyMembersActions.familyMenberDataReset());
  }
}
