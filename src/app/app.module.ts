import { NgModule, provideZoneChangeDetection } from '@angular/core';
import { BrowserModule } from '@angular/platform-browser';
import { RouterModule } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { provideIonicAngular } from '@ionic/angular/provide';
import { SOLVANCE_CONFIG, SolvanceModule } from '~/ui/solvance';
import { AppComponent } from './app.component';

@NgModule({
  declarations: [AppComponent],
  imports: [BrowserModule, RouterModule.forRoot([]), SolvanceModule.forRoot(), IonApp, IonRouterOutlet],
  providers: [provideZoneChangeDetection(), provideIonicAngular(), { provide: SOLVANCE_CONFIG, useValue: { brandingV3: true } }],
  bootstrap: [AppComponent],
})
export class AppModule {}
