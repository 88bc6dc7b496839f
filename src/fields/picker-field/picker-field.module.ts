import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { IonModal } from '@ionic/angular/ion-modal';
import { SolvanceIconModule } from '~/ui/solvance';
import { PickerFrameComponent } from './picker-frame.component';

@NgModule({
  declarations: [PickerFrameComponent],
  imports: [IonModal, NgTemplateOutlet, SolvanceIconModule],
  exports: [PickerFrameComponent],
})
export class PickerFieldModule {}
