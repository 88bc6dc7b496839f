/*
 * Makes the aside usable in the templates of whatever imports it.
 */
import { NgModule } from '@angular/core';
import { KvrAsideComponent } from './aside.component';

@NgModule({ declarations: [KvrAsideComponent], exports: [KvrAsideComponent] })
export class KvrAsideModule {}
