import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { FeatureEffects } from '~/mobile-platform';
import { fullName } from '~/util';
import { readMemberForm, toMemberForm } from './member-form';
import { FamilyMembersService } from './family-members.service';
import { FamilyMemberActions, FamilyMembersActions } from './family-members.store';

@Injectable()
export class FamilyMembersEffects extends FeatureEffects {
  protected readonly feature = 'family-members';
  private readonly api = inject(FamilyMembersService);

  readonly loadFamilyMembers$ = createEffect(() =>
    this.load(FamilyMembersActions.loadFamilyMembers, {
      request: () => this.api.getAllFamilyMembers(),
      success: payload => FamilyMembersActions.loadFamilyMembersSuccess({ payload }),
      failed: payload => FamilyMembersActions.loadFamilyMembersFailed({ payload }),
    }),
  );

  readonly loadFamilyMember$ = createEffect(() =>
    this.load(FamilyMemberActions.loadFamilyMember, {
      request: ({ payload }) => this.api.getOneFamilyMember(payload),
      success: payload => FamilyMemberActions.loadFamilyMemberSuccess({ payload }),
      failed: payload => FamilyMemberActions.loadFamilyMemberFailed({ payload }),
      toast: 'load-family-member-failed',
      backOnFailure: true,
    }),
  );

  readonly addNewFamilyMember$ = createEffect(() =>
    this.create(FamilyMembersActions.addNewFamilyMember, {
      request: ({ payload }) => this.api.addNewMember(payload),
      success: () => FamilyMembersActions.loadFamilyMembers(),
      failed: payload => FamilyMembersActions.addNewFamilyMemberFailed({ payload }),
      toast: 'add-family-member-failed',
      done: ({ firstName, lastName }, _, text) => `${fullName(firstName, lastName)} ${text('family-member-has-been-added')}`,
      back: 1,
      list: () => this.api.getAllFamilyMembers(),
      isSent: ({ firstName, lastName }, { payload }) => {
        const { member } = readMemberForm(payload);
        return firstName === member.firstName && lastName === member.lastName;
      },
      change: (_id, { payload }) => {
        const { member, photo } = readMemberForm(payload);
        return this.api.updateMember(toMemberForm({ ...member, _id, ...(!photo && { imageId: null }) }, photo));
      },
    }),
  );

  readonly editFamilyMember$ = createEffect(() =>
    this.save(FamilyMembersActions.editFamilyMember, {
      request: ({ payload }) => this.api.updateMember(payload),
      success: payload => [FamilyMemberActions.loadFamilyMemberSuccess({ payload }), FamilyMembersActions.loadFamilyMembers()],
      failed: payload => FamilyMembersActions.editFamilyMemberFailed({ payload }),
      toast: 'update-family-member-failed',
      done: ({ firstName, lastName }, _, text) => `${fullName(firstName, lastName)} ${text('family-member-has-been-updated')}`,
      back: 1,
    }),
  );

  readonly deleteFamilyMember$ = createEffect(() =>
    this.save(FamilyMembersActions.deleteFamilyMember, {
      request: ({ payload }) => this.api.deleteOneFamilyMember(payload),
      success: () => [FamilyMembersActions.deleteFamilyMemberSuccess(), FamilyMembersActions.loadFamilyMembers()],
      failed: payload => FamilyMembersActions.deleteFamilyMemberFailed({ payload }),
      toast: 'delete-family-member-failed',
      done: 'family-member-has-been-deleted',
      back: 1,
    }),
  );
}
