import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { map, type Observable } from 'rxjs';
import { FamilyMemberActions, FamilyMembersActions, familyMembersFeature, type FamilyMember } from './family-members.store';

/** The people for whom the member keeps medications, appointments and notes. */
@Injectable({ providedIn: 'root' })
export class FamilyMembersFacadeService {
  private readonly store = inject(Store);

  readonly familyMembers$ = this.store.select(familyMembersFeature.selectFamilyMembers);
  /** The one last loaded. While another is loading, or could not be loaded, this is still the one before. */
  readonly familyMember$ = this.store.select(familyMembersFeature.selectFamilyMember);
  readonly familyMembersIsLoading$ = this.store.select(familyMembersFeature.selectIsLoading);
  readonly isListLoaded$ = this.store.select(familyMembersFeature.selectIsListLoaded);
  /** Tells a page that its member may try again. */
  readonly saveFailed$: Observable<unknown> = inject(Actions).pipe(
    ofType(
      FamilyMembersActions.addNewFamilyMemberFailed,
      FamilyMembersActions.editFamilyMemberFailed,
      FamilyMembersActions.deleteFamilyMemberFailed,
    ),
  );

  /** One person once they are held; null as long as another one is. */
  familyMemberWithId$(id: string): Observable<FamilyMember | null> {
    return this.familyMember$.pipe(map(member => (member?._id === id ? member : null)));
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

  resetFamilyMemberData(): void {
    this.store.dispatch(FamilyMembersActions.familyMenberDataReset());
  }
}
