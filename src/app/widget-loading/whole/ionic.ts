import { Injectable } from '@angular/core';
import { PopoverController as Popovers } from '@ionic/angular/popover-controller';

export * from '@ionic/angular';

// The app's root provides neither controller, since the first screen would wait for their code. These are provided by their own classes.
export { SheetController as ModalController } from '~/ui/core';

@Injectable({ providedIn: 'root' })
export class PopoverController extends Popovers {}
