import { inject, Injectable } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
// eslint-disable-next-line no-restricted-imports -- here it gets its provider
import { ModalController } from '@ionic/angular/modal-controller';
import { filter, take } from 'rxjs';

/** Opens Ionic's sheets. The service is provided here, so that only screens with a sheet load Ionic's code for them. */
@Injectable({ providedIn: 'root' })
export class SheetController extends ModalController {
  private readonly router = inject(Router);

  /** Closes the sheet when its page is left, as by the browser's back button, which doesn't ask the sheet. */
  override async create(options: Parameters<ModalController['create']>[0]): Promise<HTMLIonModalElement> {
    const sheet = await super.create(options);
    const left = this.router.events
      .pipe(
        filter(event => event instanceof NavigationStart),
        take(1),
      )
      .subscribe(() => void sheet.dismiss());
    void sheet.onDidDismiss().then(() => left.unsubscribe());
    return sheet;
  }
}
