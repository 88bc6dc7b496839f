import { inject, Injectable } from '@angular/core';
import { ErrorCode } from '~/util';
import { ToastService } from '../toasts/toast.service';
import { I18nFacadeService } from '../translations/i18n.facade';

const mainScript = /\bmain-[\w-]+\.js\b/;

/** For language packs that are older than these texts. */
const english = {
  'new-version': 'There is a new version of the app. Loading it means signing in again, and losing what you have typed.',
  'load-new-version': 'Load it',
};

/** Tells members why a part of the app could not be loaded: the network, or a new version that has replaced its script. */
@Injectable({ providedIn: 'root' })
export class LostScriptService {
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);

  async explain(): Promise<void> {
    if (!(await this.isReplaced())) return this.toasts.error(this.i18n.get('', ErrorCode.somethingWentWrong));
    const text = (key: keyof typeof english): string => (this.i18n.has('', key) ? this.i18n.get('', key) : english[key]);
    const buttons = [
      { text: text('load-new-version'), handler: () => location.reload() },
      { text: this.i18n.get('', 'cancel'), role: 'cancel' },
    ];
    await this.toasts.warning(text('new-version'), { duration: 0, layout: 'stacked', buttons }).catch(() => {
      // The script that draws notices has been replaced, too.
      if (confirm(text('new-version'))) location.reload();
    });
  }

  private async isReplaced(): Promise<boolean> {
    try {
      const page = await (await fetch('index.html', { cache: 'no-store' })).text();
      const [running, newest] = [document.documentElement.outerHTML, page].map(html => mainScript.exec(html)?.[0]);
      return !!running && !!newest && running !== newest;
    } catch {
      return false;
    }
  }
}
