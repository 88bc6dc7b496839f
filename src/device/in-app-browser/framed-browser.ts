import { Subject } from 'rxjs';
import type { Browser, BrowserWindow, WindowEvent, WindowOptions } from './browser-window';

/** Stands in for the in-app browser in a desktop browser. It can watch and ask pages of the app's own origin only. */
export class FramedBrowser implements Browser {
  constructor(private readonly document: Document) {}

  show(address: string): void {
    this.document.defaultView?.open(address, '_blank', 'noopener');
  }

  open(address: string, options: WindowOptions = {}): BrowserWindow {
    return new FramedWindow(this.document, address, options);
  }
}

/** A frame that covers the page, with a button that closes it. */
class FramedWindow implements BrowserWindow {
  private readonly events = new Subject<WindowEvent>();
  private readonly panel: HTMLElement;
  private readonly frame: HTMLIFrameElement;

  readonly events$ = this.events.asObservable();

  constructor(document: Document, address: string, { hidden = false }: WindowOptions) {
    this.panel = document.createElement('div');
    this.panel.style.cssText = `position: fixed; inset: 0; z-index: 100000; background: white; ${hidden ? 'display: none' : ''}`;

    const button = document.createElement('button');
    button.textContent = '✕';
    button.ariaLabel = 'Close';
    button.style.cssText = 'position: absolute; inset: 8px 8px auto auto; width: 44px; height: 44px; font-size: 20px';
    button.addEventListener('click', () => {
      this.close();
      this.events.next({ type: 'exit' });
    });

    this.frame = document.createElement('iframe');
    this.frame.style.cssText = 'width: 100%; height: 100%; border: 0';
    this.frame.addEventListener('load', () => this.report());
    this.frame.src = address;

    this.panel.append(this.frame, button);
    document.body.append(this.panel);
  }

  async evaluate(expression: string): Promise<unknown> {
    const page = this.frame.contentWindow as (Window & { eval(code: string): unknown }) | null;
    return page?.eval(expression);
  }

  close(): void {
    this.panel.remove();
  }

  private report(): void {
    const url = this.address();
    this.events.next({ type: 'loadstart', url });
    this.events.next({ type: 'loadstop', url });
  }

  private address(): string | undefined {
    try {
      return this.frame.contentWindow?.location.href;
    } catch {
      // A page of another origin keeps its address to itself.
      return undefined;
    }
  }
}
