import { EnvironmentInjector, inject, Injectable } from '@angular/core';
import { LateDialogs } from '~/auth/screens';

/** The login page's own supply of dialogs, in the older look. */
@Injectable()
export class OlderDialogs extends LateDialogs {
  private readonly injector = inject(EnvironmentInjector);

  protected override readonly load = async () => {
    const { OstrelAuthModalService } = await import('~/auth/older-screens');
    return this.injector.get(OstrelAuthModalService);
  };
}
