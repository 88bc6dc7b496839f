import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FieldsModule } from '~/fields';
import { I18nPipeModule, ValueListModule } from '~/mobile-platform';
import { LoadFailedModule } from '~/shared';
import { SolvanceButtonModule, SolvanceFormFieldModule, SolvanceInputModule } from '~/ui/solvance';
import { MessageFormComponent } from './message-form.component';

@NgModule({
  declarations: [MessageFormComponent],
  imports: [
    AsyncPipe,
    FieldsModule,
    I18nPipeModule,
    LoadFailedModule,
    ReactiveFormsModule,
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    ValueListModule,
  ],
  exports: [MessageFormComponent],
})
export class MessageFormModule {}
