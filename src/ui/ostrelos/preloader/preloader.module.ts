import { NgModule } from '@angular/core';
import { KvrIconModule } from '../icon';
import { KvrPreloaderComponent } from './preloader.component';
import { KvrTablePreloaderComponent } from './table-preloader.component';

const components = [KvrPreloaderComponent, KvrTablePreloaderComponent];

@NgModule({ declarations: components, imports: [KvrIconModule], exports: components })
export class KvrPreloaderModule {}
