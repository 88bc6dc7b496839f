import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrToastButtonComponent } from './toast-button.component';
import { KvrToastComponent } from './toast.component';
import { KvrToastHostComponent } from './toast.service';

const parts = [KvrToastButtonComponent, KvrToastComponent, KvrToastHostComponent];

@NgModule({ declarations: parts, imports: [KvrIconModule, PressableDirective], exports: parts })
export class KvrToastModule {}
