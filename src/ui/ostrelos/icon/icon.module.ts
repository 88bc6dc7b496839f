/*
 * Declares and exports both icon components; their templates need AsyncPipe to read the prefix
 * streams.
 */
import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { KvrIconComponent } from './icon.component';
import { KvrVectorIconComponent } from './vector-icon.component';

const components = [KvrIconComponent, KvrVectorIconComponent];

@NgModule({ imports: [AsyncPipe], declarations: components, exports: components })
export class KvrIconModule {}
