import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { UserAvatarModule } from '~/shared';
import { SolvanceIconModule } from '~/ui/solvance';
import { HeaderComponent } from './header.component';
import { IconNamePipe } from './icon-name.pipe';
import { NavigationComponent } from './navigation.component';

@NgModule({
  declarations: [HeaderComponent, IconNamePipe, NavigationComponent],
  imports: [CommonModule, IonHeader, IonTabBar, IonTabButton, IonToolbar, SolvanceIconModule, UserAvatarModule],
})
export class FrameModule {}

export { HeaderComponent, NavigationComponent };
