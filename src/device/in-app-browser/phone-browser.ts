import { Capacitor, type PluginListenerHandle } from '@capacitor/core';
import type { InAppBrowserPlugin, OpenWebViewOptions } from '@capgo/capacitor-inappbrowser';
import { filter, ReplaySubject, Subject } from 'rxjs';
import type { Browser, BrowserWindow, WindowEvent, WindowOptions } from './browser-window';

/** The in-app browser of the phone. */
export class PhoneBrowser implements Browser {
  show(address: string): void {
    this.open(address);
  }

  open(address: string, options: WindowOptions = {}): BrowserWindow {
    return new PhoneWindow(address, options);
  }
}

/** How long to wait for an answer, in milliseconds. A page that is left meanwhile never sends one. */
const ANSWER_TIME = 5000;

interface PluginEvent extends WindowEvent {
  id?: string;
}

class PhoneWindow implements BrowserWindow {
  private readonly events = new Subject<WindowEvent>();
  private readonly listeners: Promise<PluginListenerHandle>[] = [];
  private readonly opened: Promise<{ plugin: InAppBrowserPlugin; id: string }>;
  private questions = 0;

  readonly events$ = this.events.asObservable();

  constructor(address: string, options: WindowOptions) {
    this.opened = this.start(address, options);
    this.opened.catch(() => {
      this.events.next({ type: 'loaderror', url: address });
      // A window that never opened emits no `exit` of its own.
      this.events.next({ type: 'exit' });
    });
  }

  async evaluate(expression: string): Promise<unknown> {
    const { plugin, id } = await this.opened;
    const question = ++this.questions;
    // The plug-in gives no result of a script back, so the page sends it as a message.
    const code = `(function () {
      var answer = { question: ${question} };
      try { answer.value = ${expression}; } catch (error) { answer.error = String(error); }
      window.mobileApp.postMessage({ detail: answer });
    })()`;
    let listener: Promise<PluginListenerHandle> | undefined;
    const answer = new Promise((resolve, reject) => {
      setTimeout(() => reject(new Error('The page gave no answer.')), ANSWER_TIME);
      listener = plugin.addListener('messageFromWebview', ({ id: from, detail }) => {
        if (from !== id || detail?.['question'] !== question) return;
        if (detail['error'] === undefined) resolve(detail['value']);
        else reject(new Error(detail['error']));
      });
      listener.then(() => plugin.executeScript({ id, code })).catch(reject);
    });
    return answer.finally(() => void listener?.then(handle => handle.remove()));
  }

  close(): void {
    this.stopListening();
    this.opened.then(({ plugin, id }) => plugin.close({ id })).catch(() => undefined);
  }

  private async start(address: string, { hidden = false, toolbar = true }: WindowOptions) {
    const { InAppBrowser: plugin, ToolBarType } = await import('@capgo/capacitor-inappbrowser');
    // Replays events, since the first page may report itself before the window's id is known.
    const all = new ReplaySubject<PluginEvent>();
    const report =
      (type: WindowEvent['type']) =>
      ({ id, url }: { id?: string; url?: string }): void =>
        all.next({ type, id, url });
    this.listeners.push(
      plugin.addListener('urlChangeEvent', report('loadstart')),
      plugin.addListener('browserPageLoaded', report('loadstop')),
      plugin.addListener('pageLoadError', report('loaderror')),
      plugin.addListener('closeEvent', report('exit')),
    );
    await Promise.all(this.listeners);

    const options: OpenWebViewOptions = {
      url: address,
      hidden,
      // With an empty title, Android shows the host of each page. iOS keeps showing the first one's.
      title: Capacitor.getPlatform() === 'ios' ? new URL(address).host : '',
      toolbarType: toolbar ? ToolBarType.NAVIGATION : ToolBarType.BLANK,
    };
    const { id } = await plugin.openWebView(options);
    all.pipe(filter(event => event.id === id)).subscribe(({ type, url }) => {
      this.events.next({ type, url });
      if (type === 'exit') this.stopListening();
    });
    return { plugin, id };
  }

  private stopListening(): void {
    for (const listener of this.listeners.splice(0)) void listener.then(handle => handle.remove());
  }
}
