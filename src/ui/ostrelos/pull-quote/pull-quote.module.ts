import { NgModule } from '@angular/core';
import { KvrPullQuoteComponent, KvrPullQuoteMediaComponent } from './pull-quote.component';

const components = [KvrPullQuoteComponent, KvrPullQuoteMediaComponent];

@NgModule({ declarations: components, exports: components })
export class KvrPullQuoteModule {}
