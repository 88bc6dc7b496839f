import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { ClinicsStoreModule, ClinicStoreModule } from '~/data/clinics';
import { I18nPipeModule } from '~/mobile-platform';
import { AppSharedModule } from '~/shared';
import { SolvanceIconModule, SolvanceStylingModule } from '~/ui/solvance';
import { ROUTES } from '~/util';
import { ClinicComponent } from './clinic/clinic.component';
import { ClinicsListComponent } from './list/clinics-list.component';
import { MapViewComponent } from './map-view/map-view.component';
import { MapsComponent } from './maps/maps.component';

const routes: Routes = [
  { path: '', pathMatch: 'full', component: MapsComponent },
  { path: ROUTES.MAPS.VIEW.RELATIVE_PATH, component: ClinicComponent },
];

@NgModule({
  declarations: [ClinicComponent, ClinicsListComponent, MapsComponent, MapViewComponent],
  imports: [
    CommonModule,
    RouterModule.forChild(routes),
    IonContent,
    SolvanceIconModule,
    SolvanceStylingModule,
    AppSharedModule,
    ClinicsStoreModule,
    ClinicStoreModule,
    I18nPipeModule.forChild('clinics'),
  ],
})
export class ClinicsModule {}
