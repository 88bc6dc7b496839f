import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { KvrButtonModule } from '~/ui/ostrelos';
import { DocumentComponent } from './document.component';

@NgModule({ declarations: [DocumentComponent], imports: [AsyncPipe, KvrButtonModule], exports: [DocumentComponent] })
export class DocumentModule {}
