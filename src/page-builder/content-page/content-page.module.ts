import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { KvrIconModule } from '~/ui/ostrelos';
import { QuarlModule } from '~/widget-core';
import { ContentPageComponent } from './content-page.component';

/** The screen behind "page/…". */
@NgModule({
  declarations: [ContentPageComponent],
  imports: [
    CommonModule,
    IonContent,
    KvrIconModule,
    QuarlModule,
    RouterModule.forChild([{ path: ':featureId', component: ContentPageComponent }]),
  ],
})
export class ContentPageModule {}
