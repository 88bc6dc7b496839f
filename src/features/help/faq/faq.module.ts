import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { FaqStoreModule } from '~/data/faq';
import { I18nPipeModule } from '~/mobile-platform';
import { LoadFailedModule, MultilineButtonModule, TitlesModule } from '~/shared';
import { SolvanceAccordionModule } from '~/ui/solvance';
import { ROUTES } from '~/util';
import { FaqCategoriesComponent } from './faq-categories.component';
import { FaqComponent } from './faq.component';

@NgModule({
  declarations: [FaqCategoriesComponent, FaqComponent],
  imports: [
    AsyncPipe,
    FaqStoreModule,
    I18nPipeModule.forChild('help-and-support'),
    IonContent,
    LoadFailedModule,
    MultilineButtonModule,
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: FaqCategoriesComponent },
      { path: ROUTES.ACCOUNT.FAQ_LIST.FAQ_PAGE.RELATIVE_PATH, component: FaqComponent },
    ]),
    SolvanceAccordionModule,
    TitlesModule,
  ],
})
export class FaqModule {}
