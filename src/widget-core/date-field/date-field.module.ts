import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { IonModal } from '@ionic/angular/ion-modal';
import { DateFieldComponent } from './date-field.component';

@NgModule({ declarations: [DateFieldComponent], imports: [CommonModule, IonDatetime, IonModal], exports: [DateFieldComponent] })
export class DateFieldModule {}
