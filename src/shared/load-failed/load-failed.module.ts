import { NgModule } from '@angular/core';
import { I18nPipeModule } from '~/mobile-platform';
import { SolvanceButtonModule, SolvanceStylingModule } from '~/ui/solvance';
import { LoadFailedComponent } from './load-failed.component';

@NgModule({
  declarations: [LoadFailedComponent],
  imports: [I18nPipeModule, SolvanceButtonModule, SolvanceStylingModule],
  exports: [LoadFailedComponent],
})
export class LoadFailedModule {}
