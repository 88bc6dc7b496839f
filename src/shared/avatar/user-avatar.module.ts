import { NgModule } from '@angular/core';
import { UserAvatarComponent } from './user-avatar.component';

@NgModule({ declarations: [UserAvatarComponent], exports: [UserAvatarComponent] })
export class UserAvatarModule {}
