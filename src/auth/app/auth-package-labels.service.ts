import { inject, Injectable } from '@angular/core';
import { mapValues, toMerged } from 'es-toolkit';
import { AuthFacade, type LabelTable } from '~/auth/core';
import { I18nFacadeService } from '~/mobile-platform';
import { AUTH_LABEL_KEYS, FIXED_AUTH_LABELS } from './label-keys';

/** Sets the texts of the sign-in screens in the member's language. */
@Injectable({ providedIn: 'root' })
export class AuthPackageLabelsService {
  private readonly facade = inject(AuthFacade);
  private readonly texts = inject(I18nFacadeService).featureGetter('auth');

  updateAuthPackageLabels(): void {
    const keys: LabelTable = AUTH_LABEL_KEYS;
    const translated = mapValues(keys, group => mapValues(group, key => this.texts.get(this.known(key))));
    this.facade.updateLabels(toMerged(FIXED_AUTH_LABELS, translated));
  }

  /** In some language packs, one key begins with a space. */
  private known(key: string): string {
    return this.texts.has(key) ? key : key.trim();
  }
}
