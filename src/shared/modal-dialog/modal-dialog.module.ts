import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { ImagePipeModule } from '~/mobile-platform';
import { MoreBelowDirective } from '~/ui/core';
import { SolvanceButtonModule, SolvanceStylingModule } from '~/ui/solvance';
import { MultilineButtonModule } from '../row';
import { ModalDialogComponent } from './modal-dialog.component';

@NgModule({
  declarations: [ModalDialogComponent],
  imports: [
    AsyncPipe,
    ImagePipeModule,
    IonContent,
    MoreBelowDirective,
    MultilineButtonModule,
    RouterLink,
    SolvanceButtonModule,
    SolvanceStylingModule,
  ],
  exports: [ModalDialogComponent],
})
export class ModalDialogModule {}
