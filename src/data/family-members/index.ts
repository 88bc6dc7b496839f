export * from './family-member';
export * from './family-members.facade';
export * from './family-members.module';
export * from './family-members.service';
export { FamilyMemberActions, FamilyMembersActions } from './family-members.store';
export * from './member-form';
export * from './photos';
