import { inject, Injectable } from '@angular/core';
import { SheetController } from '~/ui/core';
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
  private readonly modals = inject(SheetController);

  async open<T extends object>(wheels: Wheel[], buttons: WheelPickerButton[]): Promise<WheelPickerResult<T>> {
    const { WheelPickerComponent } = await import('./wheel-picker.component');
    const sheet = await this.modals.create({
      component: WheelPickerComponent,
      componentProps: { wheels, buttons },
      cssClass: 'picker-sheet',
      breakpoints: [0, 1],
      initialBreakpoint: 1,
      handle: false,
    });
    await sheet.present();
    return sheet.onWillDismiss<T>();
  }
}
