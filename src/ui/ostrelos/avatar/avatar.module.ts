/*
 * Makes the avatar available to other modules, with the icons its template uses.
 */
import { NgModule } from '@angular/core';
import { KvrIconModule } from '../icon';
import { KvrAvatarComponent } from './avatar.component';

@NgModule({ declarations: [KvrAvatarComponent], imports: [KvrIconModule], exports: [KvrAvatarComponent] })
export class KvrAvatarModule {}
