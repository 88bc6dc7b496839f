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

/** Gives nothing if an answer takes longer than two seconds, as without a network. */
const soon = <T>(answer: Promise<T>): Promise<T | undefined> =>
  Promise.race([answer, new Promise<undefined>(later => setTimeout(later, 2000))]);

/** Tells members why a part of the app could not be loaded: the network, or a new version that has replaced its script. */
@Injectable({ providedIn: 'root' })
export class LostScriptService {
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);

  async explain(): Promise<void> {
    // The script that draws notices may be lost, too. Then the browser's own ones stand in.
    const [isReplaced, canDraw] = await Promise.all([soon(this.isReplaced()), soon(this.toasts.canDraw())]);
    if (!isReplaced) {
      const failure = this.i18n.get('', ErrorCode.somethingWentWrong);
      return canDraw ? this.toasts.error(failure) : alert(failure);
    }
    const text = (key: keyof typeof english): string => (this.i18n.has('', key) ? this.i18n.get('', key) : english[key]);
    const load = (): void => location.reload();
    if (!canDraw) return confirm(text('new-version')) ? load() : undefined;
    const buttons = [
      { text: text('load-new-version'), handler: load },
      { text: this.i18n.get('', 'cancel'), role: 'cancel' },
    ];
    await this.toasts.warning(text('new-version'), { duration: 0, layout: 'stacked', buttons });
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
