import { inject, NgModule } from '@angular/core';
import { StoreModule } from '@ngrx/store';
import { TimeLabelService } from './time-label.service';
import { timeLabelFeature } from './time-label.store';

@NgModule({ imports: [StoreModule.forFeature(timeLabelFeature)] })
export class TimeLabelModule {
  constructor() {
    inject(TimeLabelService);
  }
}
