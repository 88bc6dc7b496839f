import { NgModule } from '@angular/core';
import { KvrBadgeModule } from '../badge';
import { KvrButtonModule } from '../button';
import { KvrChipManagerComponent } from './chip-manager.component';
import { KvrChipModule } from './chip.module';

@NgModule({
  declarations: [KvrChipManagerComponent],
  imports: [KvrBadgeModule, KvrButtonModule, KvrChipModule],
  exports: [KvrChipManagerComponent],
})
export class KvrChipManagerModule {}
