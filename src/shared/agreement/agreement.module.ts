import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { I18nPipeModule } from '~/mobile-platform';
import { AgreementComponent } from './agreement.component';

@NgModule({ declarations: [AgreementComponent], imports: [I18nPipeModule, RouterModule], exports: [AgreementComponent] })
export class AgreementModule {}
