import { Platform } from '@angular/cdk/platform';
import { inject, Injectable } from '@angular/core';
import { OverlayPlace, OverlayService } from '~/ui/core';

const place = new OverlayPlace({
  container: 'kvr-c-modal__overlay-container kvr-u-text-overflow--hidden',
  backdrop: 'kvr-u-backdrop',
  wrapper: 'kvr-c-modal-wrapper',
});

/** Draws the library's dialogs, and a backdrop for whoever asks, above the whole page. */
@Injectable({ providedIn: 'root' })
export class KvrOverlayService extends OverlayService {
  protected readonly place = place.enter(inject(Platform));
}
