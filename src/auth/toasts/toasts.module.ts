import { NgModule } from '@angular/core';
import { AuthToastContentComponent } from './auth-toast-content.component';

@NgModule({ declarations: [AuthToastContentComponent] })
export class AuthToastsModule {}
