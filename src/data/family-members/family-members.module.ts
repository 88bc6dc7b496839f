import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { I18nPipeModule } from '~/mobile-platform';
import { FamilyMembersEffects } from './family-members.effects';
import { familyMembersFeature } from './family-members.store';

/** For every feature that offers the choice of person: one slice and one set of effects, however often it is imported. */
@NgModule({
  imports: [
    StoreModule.forFeature(familyMembersFeature),
    EffectsModule.forFeature([FamilyMembersEffects]),
    I18nPipeModule.forChild('family-members'),
  ],
})
export class FamilyMembersStoreModule {}
