import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { ImagePipeModule } from '~/mobile-platform';
import { SolvanceStylingModule } from '~/ui/solvance';
import { CompanySignComponent } from './company-sign.component';

@NgModule({
  declarations: [CompanySignComponent],
  imports: [AsyncPipe, ImagePipeModule, SolvanceStylingModule],
  exports: [CompanySignComponent],
})
export class CompanySignModule {}
