import { Platform } from '@angular/cdk/platform';
import { inject, Injectable } from '@angular/core';
import { OverlayPlace, OverlayService } from '~/ui/core';

const place = new OverlayPlace({
  container: 'solvance-modal__overlay-container solvance-text-overflow--hidden',
  backdrop: 'solvance-backdrop',
  wrapper: 'solvance-modal-wrapper',
});

/** Draws the design system's dialogs above the whole page. */
@Injectable({ providedIn: 'root' })
export class SolvanceOverlayService extends OverlayService {
  protected readonly place = place.enter(inject(Platform));
}
