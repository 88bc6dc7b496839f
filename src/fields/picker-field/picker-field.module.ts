import { NgComponentOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { SolvanceIconModule } from '~/ui/solvance';
import { PickerFrameComponent } from './picker-frame.component';

@NgModule({
  declarations: [PickerFrameComponent],
  imports: [NgComponentOutlet, SolvanceIconModule],
  exports: [PickerFrameComponent],
})
export class PickerFieldModule {}
