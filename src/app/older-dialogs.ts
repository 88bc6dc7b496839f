import { EnvironmentInjector, inject, Injectable } from '@angular/core';
import { LateDialogs } from '~/auth/screens';

/** The dialogs of the older look, for whatever on the login page asks for some. */
@Injectable()
export class OlderDialogs extends LateDialogs {
  private readonly injector = inject(EnvironmentInjector);

  protected override readonly load = async () => {
    const { OstrelAuthModalService } = await import('~/auth/older-screens');
    return this.injector.get(OstrelAuthModalService);
  };
}
