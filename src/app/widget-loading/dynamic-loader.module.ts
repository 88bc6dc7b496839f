import { NgModule } from '@angular/core';
import { DynamicLoaderService } from './dynamic-loader.service';

@NgModule({ providers: [DynamicLoaderService] })
export class DynamicLoaderModule {}
