import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { FaqEffects } from './faq.effects';
import { faqFeature } from './faq.store';

@NgModule({ imports: [StoreModule.forFeature(faqFeature), EffectsModule.forFeature([FaqEffects])] })
export class FaqStoreModule {}
