import { inject, NgModule } from '@angular/core';
import { VariationsService } from './variations.service';

/** Gives each lazy module that imports it streams of its own over the one store. */
@NgModule({ providers: [VariationsService] })
export class VariationsModule {
  constructor() {
    inject(VariationsService);
  }
}
