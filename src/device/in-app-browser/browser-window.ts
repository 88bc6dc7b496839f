import { delayWhen, type MonoTypeOperatorFunction, type Observable, of, timer } from 'rxjs';

export interface WindowEvent {
  /** A page begins to load, has loaded, or could not be loaded; or the member has closed the window. */
  type: 'loadstart' | 'loadstop' | 'loaderror' | 'exit';
  /** The page's address, where the platform tells it. */
  url?: string;
}

export interface WindowOptions {
  /** The window works unseen. */
  hidden?: boolean;
  /** False leaves out the bar with the address and the buttons. */
  toolbar?: boolean;
}

/** A window of the in-app browser. It belongs to whoever opened it. */
export interface BrowserWindow {
  readonly events$: Observable<WindowEvent>;
  /** The value of an expression in the page that is loaded. */
  evaluate(expression: string): Promise<unknown>;
  close(): void;
}

/** What opens outside pages, on the phone as in a desktop browser. */
export interface Browser {
  /** Shows a page to the member, who closes it. */
  show(address: string): void;
  /** Opens a page that the app watches, asks and closes. */
  open(address: string, options?: WindowOptions): BrowserWindow;
}

/**
 * Delays load errors by 5 s: a sign-in may need only the page's address, which Android reports later, or another page may load.
 */
export const withPatience = (): MonoTypeOperatorFunction<WindowEvent> =>
  delayWhen(({ type }) => (type === 'loaderror' ? timer(5000) : of(true)));
