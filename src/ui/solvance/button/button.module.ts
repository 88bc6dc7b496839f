import { NgModule } from '@angular/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceButtonComponent } from './button.component';

@NgModule({
  declarations: [SolvanceButtonComponent],
  imports: [SolvanceIconModule],
  exports: [SolvanceButtonComponent],
})
export class SolvanceButtonModule {}
