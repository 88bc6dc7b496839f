import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule, type Routes } from '@angular/router';
import { KvrButtonModule } from '~/ui/ostrelos';
import { OstrelAuthSharedModule } from '../frame';

const routes: Routes = [];

/** The registration wizard, and where its mailed link leads. */
@NgModule({
  declarations: [],
  imports: [KvrButtonModule, OstrelAuthSharedModule, ReactiveFormsModule, RouterModule.forChild(routes)],
})
export class OstrelRegistrationModule {}
