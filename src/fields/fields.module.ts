import { inject, NgModule } from '@angular/core';
import { FirstScreen } from '~/mobile-platform';
import { ChoiceFieldComponent } from './choice-field';
import { DateFieldModule } from './date-field';
import { PickerFieldModule } from './picker-field';
import { WheelPickerService } from './wheel-picker';

/** Fields that open a sheet to pick their value. */
@NgModule({
  declarations: [ChoiceFieldComponent],
  imports: [PickerFieldModule],
  exports: [ChoiceFieldComponent, DateFieldModule],
})
export class FieldsModule {
  constructor() {
    // The sheets load in advance: once a new build has replaced the old scripts, a tab that is still open could not load them.
    inject(WheelPickerService);
    void inject(FirstScreen)
      .complete.then(() =>
        Promise.all([import('./choice-field/choice-sheet.component'), import('./date-field/date-sheet.component')]),
      )
      .catch(() => undefined);
  }
}
