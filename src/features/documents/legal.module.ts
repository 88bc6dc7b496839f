/*
 * Combines the list of legal documents with the page for a single one, which is nested below the
 * same address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { LoadFailedModule, MultilineButtonModule, TitlesModule } from '~/shared';
import { ROUTES } from '~/util';
import { LegalComponent } from './legal.component';
import { SingleDocumentModule } from './single-document.module';

/**
 * The list answers only the bare address. The nested module is handed over directly, without a
 * dynamic import, so it is not split into a bundle of its own.
 */
@NgModule({
  declarations: [LegalComponent],
  imports: [
    I18nPipeModule.forChild('legal'),
    IonContent,
    LoadFailedModule,
    MultilineButtonModule,
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: LegalComponent },
      // Loaded as a module, so that it brings the texts of its own translation feature.
      { path: ROUTES.ACCOUNT.LEGAL.LEGAL_SINGLE_DOCUMENT.RELATIVE_PATH, loadChildren: () => SingleDocumentModule },
    ]),
    TitlesModule,
  ],
})
export class LegalModule {}
