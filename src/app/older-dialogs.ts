import { EnvironmentInjector, inject, Injectable } from '@angular/core';
import { LateDialogs } from '~/auth/screens';

/** Opens the sign-in library's dialogs in the older look, for the login page only. */
@Injectable()
export class OlderDialogs extends LateDialogs {
  private readonly injector = inject(EnvironmentInjector);

  protected override readonly load = async () => {
    const { OstrelAuthModalService } = await import('~/auth/older-screens');
    return this.injector.get(OstrelAuthModalService);
  };
}
