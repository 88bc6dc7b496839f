import { NgModule } from '@angular/core';
import { KvrAvatarModule } from '~/ui/ostrelos';
import { UserAvatarComponent } from './user-avatar.component';

@NgModule({ declarations: [UserAvatarComponent], imports: [KvrAvatarModule], exports: [UserAvatarComponent] })
export class UserAvatarModule {}
