import { Subject } from 'rxjs';
import type { BrowserWindow, InAppBrowser, WindowEvent, WindowOptions } from '~/device';

const APP = 'https://app.example';

/** Accounts that can't sign in, with the address to which the identity provider sends them. */
const SPECIAL_ACCOUNTS: Record<string, string> = {
  'locked@demo.example': `${APP}/osso/lockout`,
  'expired@demo.example': `${APP}/osso/expired-password`,
};

/** An in-app browser without pages: each window is led from address to address by the test or by a small identity provider. */
export class FakeInAppBrowser implements InAppBrowser {
  readonly shown: string[] = [];
  readonly windows: FakeWindow[] = [];

  get lastWindow(): FakeWindow {
    const window = this.windows.at(-1);
    if (!window) throw new Error('No window was opened.');
    return window;
  }

  show(address: string): void {
    this.shown.push(address);
  }

  open(address: string, options: WindowOptions = {}): FakeWindow {
    const window = new FakeWindow(address, options);
    this.windows.push(window);
    return window;
  }
}

export class FakeWindow implements BrowserWindow {
  private readonly events = new Subject<WindowEvent>();
  readonly events$ = this.events.asObservable();
  closed = false;
  /** The result of every expression that is evaluated in the loaded page. */
  answer: unknown;

  constructor(
    readonly address: string,
    readonly options: WindowOptions,
  ) {}

  async evaluate(): Promise<unknown> {
    if (this.answer instanceof Error) throw this.answer;
    return this.answer;
  }

  close(): void {
    this.closed = true;
  }

  emit(type: WindowEvent['type'], url?: string): void {
    this.events.next({ type, url });
  }

  /** The fields that the window's own page posts. */
  get postedForm(): Record<string, string> {
    const bytes = Uint8Array.from(atob(this.address.split('base64,')[1]), letter => letter.charCodeAt(0));
    const page = new DOMParser().parseFromString(new TextDecoder().decode(bytes), 'text/html');
    return Object.fromEntries(new FormData(page.forms[0]) as Iterable<[string, string]>);
  }

  /** Posts the page's form to the identity provider and follows where it leads. "right" is everybody's password. */
  signIn(token: string): void {
    const { Username, Password, FailureUrl } = this.postedForm;
    const refusal = '?errorMessage=INVALID_USERNAME_PASSWORD';
    const addresses =
      Password === 'right'
        ? [SPECIAL_ACCOUNTS[Username] ?? `${APP}/login-verify?token=${token}&refreshToken=refresh1`]
        : [FailureUrl + refusal, `${APP}/${refusal}`];
    for (const url of addresses) if (!this.closed) this.emit('loadstart', url);
  }
}
