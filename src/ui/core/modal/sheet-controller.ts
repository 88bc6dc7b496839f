import { Injectable } from '@angular/core';
// eslint-disable-next-line no-restricted-imports -- here it gets its provider
import { ModalController } from '@ionic/angular/modal-controller';

/** Opens the mobile kit's sheets. It provides itself, so that only screens with a sheet load the kit's part for them. */
@Injectable({ providedIn: 'root' })
export class SheetController extends ModalController {}
