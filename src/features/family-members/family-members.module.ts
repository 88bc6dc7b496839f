import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule, type Routes } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { FamilyMembersStoreModule } from '~/data/family-members';
import { I18nPipeModule, ImagePipeModule, MpDatePipeModule, ValueListModule } from '~/mobile-platform';
import { AppSharedModule } from '~/shared';
import { SolvanceButtonModule, SolvanceFormFieldModule, SolvanceInputModule, SolvanceStylingModule } from '~/ui/solvance';
import { ROUTES } from '~/util';
import { FamilyMemberDetailsComponent } from './details/family-member-details.component';
import { AddEditFamilyMemberComponent } from './form/add-edit-family-member.component';
import { FamilyMembersComponent } from './list/family-members.component';

const { FAMILY_MEMBER_ADD, FAMILY_MEMBER_DETAILS, FAMILY_MEMBER_EDIT } = ROUTES.ACCOUNT.FAMILY_MEMBERS;

const routes: Routes = [
  { path: '', component: FamilyMembersComponent },
  { path: FAMILY_MEMBER_EDIT.RELATIVE_PATH, component: AddEditFamilyMemberComponent },
  { path: FAMILY_MEMBER_ADD.RELATIVE_PATH, component: AddEditFamilyMemberComponent },
  { path: FAMILY_MEMBER_DETAILS.RELATIVE_PATH, component: FamilyMemberDetailsComponent },
];

@NgModule({
  declarations: [FamilyMembersComponent, AddEditFamilyMemberComponent, FamilyMemberDetailsComponent],
  imports: [
    CommonModule,
    ReactiveFormsModule,
    RouterModule.forChild(routes),
    IonContent,
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    AppSharedModule,
    FamilyMembersStoreModule,
    ImagePipeModule,
    MpDatePipeModule,
    ValueListModule,
    I18nPipeModule.forChild('family-members'),
  ],
})
export class FamilyMembersModule {}
