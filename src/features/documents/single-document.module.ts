/*
 * Provides the page for a single document as a module that other routes can load.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { I18nPipeModule } from '~/mobile-platform';
import { DocumentModule, LoadFailedModule, TitlesModule } from '~/shared';
import { SingleDocumentComponent } from './single-document.component';

/**
 * The path is empty, so the loading route must supply the id parameter that the page reads.
 */
@NgModule({
  declarations: [SingleDocumentComponent],
  imports: [
    DocumentModule,
    I18nPipeModule.forChild('single-document'),
    LoadFailedModule,
    RouterModule.forChild([{ path: '', component: SingleDocumentComponent }]),
    TitlesModule,
  ],
})
export class SingleDocumentModule {}
