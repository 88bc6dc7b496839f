import { Dialog, type DialogConfig, type DialogRef } from '@angular/cdk/dialog';
import { createGlobalPositionStrategy } from '@angular/cdk/overlay';
import { inject, Injectable, InjectionToken, Injector, type Type } from '@angular/core';
import { HardwareBack } from '~/device';

/** The priority of the phone's back button for overlays, as Ionic has it for its own: they close before any page does. */
const OVERLAY = 100;

/** Options for every bottom sheet, over the sheet's own. */
export const AUTH_BOTTOM_SHEET_DEFAULT_OPTIONS = new InjectionToken<DialogConfig<unknown, DialogRef>>(
  'auth-bottom-sheet-default-options',
);

/** Lets a component rise from the bottom edge of the screen, one at a time. */
@Injectable({ providedIn: 'root' })
export class AuthBottomSheet {
  private readonly dialog = inject(Dialog);
  private readonly injector = inject(Injector);
  private readonly options = inject(AUTH_BOTTOM_SHEET_DEFAULT_OPTIONS, { optional: true });
  private readonly hardwareBack = inject(HardwareBack);
  private shown?: DialogRef;

  open(content: Type<unknown>): void {
    this.dismiss();
    this.shown = this.dialog.open(content, {
      positionStrategy: createGlobalPositionStrategy(this.injector).centerHorizontally().bottom('0'),
      panelClass: 'auth-bottom-sheet',
      width: '100%',
      ...this.options,
    });
    const back = this.hardwareBack.handle(OVERLAY, () => this.dismiss());
    this.shown.closed.subscribe(() => back.unsubscribe());
  }

  dismiss(): void {
    this.shown?.close();
    this.shown = undefined;
  }
}
