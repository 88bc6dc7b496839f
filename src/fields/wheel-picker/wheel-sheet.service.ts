import { inject, Injectable } from '@angular/core';
import { SheetController } from '~/ui/core';
import { WheelPickerComponent, type Wheel, type WheelPickerButton } from './wheel-picker.component';
import type { WheelPickerResult } from './wheel-picker.service';

@Injectable({ providedIn: 'root' })
export class WheelSheetService {
  private readonly sheets = inject(SheetController);

  async open<T extends object>(wheels: Wheel[], buttons: WheelPickerButton[], name?: string): Promise<WheelPickerResult<T>> {
    const sheet = await this.sheets.create({
      component: WheelPickerComponent,
      componentProps: { wheels, buttons, name },
      cssClass: 'picker-sheet',
      breakpoints: [0, 1],
      initialBreakpoint: 1,
      handle: false,
      htmlAttributes: { 'aria-label': name },
    });
    await sheet.present();
    return sheet.onWillDismiss<T>();
  }
}
