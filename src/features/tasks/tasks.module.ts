import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule, type Routes } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TasksStoreModule } from '~/data/tasks';
import { I18nPipeModule, MpDatePipeModule, TCDatePipeModule } from '~/mobile-platform';
import { AppSharedModule } from '~/shared';
import { SolvanceButtonModule, SolvanceFormFieldModule, SolvanceInputModule } from '~/ui/solvance';
import { linkTo, ROUTES } from '~/util';
import { TasksEditComponent } from './form/tasks-edit.component';
import { TasksListComponent } from './list/tasks-list.component';
import { TasksViewComponent } from './view/tasks-view.component';

const { ADD, EDIT, LIST, VIEW } = ROUTES.TASKS;

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: linkTo(LIST) },
  { path: LIST.RELATIVE_PATH, component: TasksListComponent },
  { path: VIEW.RELATIVE_PATH, component: TasksViewComponent },
  { path: ADD.RELATIVE_PATH, component: TasksEditComponent },
  { path: EDIT.RELATIVE_PATH, component: TasksEditComponent },
];

@NgModule({
  declarations: [TasksEditComponent, TasksListComponent, TasksViewComponent],
  imports: [
    CommonModule,
    ReactiveFormsModule,
    RouterModule.forChild(routes),
    IonContent,
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    AppSharedModule,
    TasksStoreModule,
    MpDatePipeModule,
    TCDatePipeModule,
    I18nPipeModule.forChild('tasks'),
  ],
})
export class TasksModule {}
