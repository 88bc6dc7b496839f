import { Injectable } from '@angular/core';
import { lateService } from '~/mobile-platform';
import type { Wheel, WheelPickerButton } from './wheel-picker.component';

export interface WheelPickerResult<T> {
  /** Of the button that closed the picker, or "backdrop". */
  role?: string;
  /** The value of each wheel, by its name. */
  data?: T;
}

/** Lets the member choose several things at once, such as a number and its unit. */
@Injectable({ providedIn: 'root' })
export class WheelPickerService {
  private readonly sheet = lateService(() => import('./wheel-sheet.service').then(sheets => sheets.WheelSheetService));

  async open<T extends object>(wheels: Wheel[], buttons: WheelPickerButton[]): Promise<WheelPickerResult<T>> {
    return (await this.sheet()).open(wheels, buttons);
  }
}
