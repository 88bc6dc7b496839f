import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { I18nPipeModule } from '~/mobile-platform';
import { TasksEffects } from './tasks.effects';
import { tasksFeature } from './tasks.store';

@NgModule({
  imports: [StoreModule.forFeature(tasksFeature), EffectsModule.forFeature([TasksEffects]), I18nPipeModule.forChild('tasks')],
})
export class TasksStoreModule {}
