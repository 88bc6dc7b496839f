import { NgModule } from '@angular/core';
import { RouterLink } from '@angular/router';
import { SolvanceButtonModule, SolvanceStylingModule } from '~/ui/solvance';
import { BottomZoneComponent } from './bottom-zone.component';

@NgModule({
  declarations: [BottomZoneComponent],
  imports: [RouterLink, SolvanceButtonModule, SolvanceStylingModule],
  exports: [BottomZoneComponent],
})
export class BottomZoneModule {}
