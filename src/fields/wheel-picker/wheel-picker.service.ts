import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { lateService, LoaderService } from '~/mobile-platform';
import { watchVisit } from '~/util';
import type { Wheel, WheelPickerButton } from './wheel-picker.component';

export interface WheelPickerResult<T> {
  /** The role of the button that closed the picker, or "backdrop". */
  role?: string;
  /** The value of each wheel, by its name. */
  data?: T;
}

/** Lets the member choose several things at once, such as a number and its unit. */
@Injectable({ providedIn: 'root' })
export class WheelPickerService {
  private readonly loader = inject(LoaderService);
  private readonly location = inject(Location);
  private readonly sheet = lateService(() => import('./wheel-sheet.service').then(sheets => sheets.WheelSheetService));

  /** `name` tells screen readers which field the picker belongs to. */
  async open<T extends object>(wheels: Wheel[], buttons: WheelPickerButton[], name?: string): Promise<WheelPickerResult<T>> {
    const isStillThere = watchVisit(this.location);
    const letGo = this.loader.hold();
    const sheet = await this.sheet().finally(() => letGo());
    return isStillThere() ? sheet.open(wheels, buttons, name) : {};
  }
}
