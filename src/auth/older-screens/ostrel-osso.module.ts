import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule, type Routes } from '@angular/router';
import { KvrButtonModule, KvrIconModule } from '~/ui/ostrelos';
import { OstrelAuthSharedModule } from './frame';

const routes: Routes = [];

/** The password pages and the profile. */
@NgModule({
  declarations: [],
  imports: [KvrButtonModule, KvrIconModule, OstrelAuthSharedModule, ReactiveFormsModule, RouterModule.forChild(routes)],
})
export class OstrelOssoModule {}
