import { NgModule } from '@angular/core';
import { KvrIconModule } from '../icon';
import { KvrSideScrollerComponent } from './side-scroller.component';

@NgModule({ imports: [KvrIconModule], declarations: [KvrSideScrollerComponent], exports: [KvrSideScrollerComponent] })
export class KvrSideScrollerModule {}
