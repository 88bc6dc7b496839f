/*
 * Declares the flag component and exports it for other templates.
 */
import { NgModule } from '@angular/core';
import { KvrFlagComponent } from './flag.component';

@NgModule({ declarations: [KvrFlagComponent], exports: [KvrFlagComponent] })
export class KvrFlagModule {}
