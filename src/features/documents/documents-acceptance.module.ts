/*
 * Bundles the acceptance page with its form, agreement and failure parts, and makes it the
 * module's only route.
 */
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { AgreementModule, LoadFailedModule } from '~/shared';
import { SolvanceButtonModule, SolvanceCheckboxModule, SolvanceStylingModule } from '~/ui/solvance';
import { DocumentsAcceptanceComponent } from './documents-acceptance.component';

/**
 * The empty path leaves the address to the route that loads this module. The name given to the
 * pipe module is that of the texts, which is spelled differently from the address used in the
 * tests.
 */
@NgModule({
  declarations: [DocumentsAcceptanceComponent],
  imports: [
    AgreementModule,
    I18nPipeModule.forChild('document-acceptance'),
    IonContent,
    LoadFailedModule,
    ReactiveFormsModule,
    RouterModule.forChild([{ path: '', component: DocumentsAcceptanceComponent }]),
    SolvanceButtonModule,
    SolvanceCheckboxModule,
    SolvanceStylingModule,
  ],
})
export class DocumentsAcceptanceModule {}
