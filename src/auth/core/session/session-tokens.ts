import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent, merge, Subject } from 'rxjs';
import { Phone } from '~/device';
import { decodeJwtPayload } from './jwt';

const SESSION = 'auth_token';
const REFRESH = 'refresh_token';
/** Kept by the tab itself, and so tells a page that is loaded again from a new tab. */
const SIGNED_IN = 'signed-in';

/**
 * The tokens of this page's session. They lie in the local storage, which all tabs of a browser share, so each page looks after its
 * own: it uses none that another tab has put there, and puts its own back when another tab has cleared them away.
 */
@Injectable({ providedIn: 'root' })
export class SessionTokens {
  private readonly own = new Map<string, string>();
  private readonly takenOver = new Subject<void>();

  /** Somebody else has signed in in another tab, and this page's session is over. */
  readonly takenOver$ = this.takenOver.asObservable();

  constructor() {
    // Every launch begins signed out, but a new tab leaves the sessions of the others alone.
    if (inject(Phone).isPhoneApp || sessionStorage.getItem(SIGNED_IN)) this.remove();
    // A page that the browser keeps for the way back hears of nothing until it shows again.
    merge(fromEvent(window, 'storage'), fromEvent(window, 'pageshow'))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.compare());
  }

  get session(): string | null {
    return this.read(SESSION);
  }

  set session(token: string | null | undefined) {
    this.write(SESSION, token);
  }

  get refresh(): string | null {
    return this.read(REFRESH);
  }

  set refresh(token: string | null | undefined) {
    this.write(REFRESH, token);
  }

  clear(): void {
    if (this.own.size && !this.isSomebodyElses()) this.remove();
    this.own.clear();
  }

  private read(name: string): string | null {
    return this.own.size && !this.isSomebodyElses() ? localStorage.getItem(name) || null : null;
  }

  /** An absent token removes the entry: kept as the text "undefined", it would pass for a token. */
  private write(name: string, token: string | null | undefined): void {
    if (token) {
      this.own.set(name, token);
      localStorage.setItem(name, token);
      sessionStorage.setItem(SIGNED_IN, 'true');
    } else {
      this.own.delete(name);
      localStorage.removeItem(name);
    }
  }

  private remove(): void {
    for (const name of [SESSION, REFRESH]) localStorage.removeItem(name);
    sessionStorage.removeItem(SIGNED_IN);
  }

  private compare(): void {
    if (this.isSomebodyElses()) {
      this.own.clear();
      sessionStorage.removeItem(SIGNED_IN);
      this.takenOver.next();
    }
    for (const [name, token] of this.own) if (!localStorage.getItem(name)) localStorage.setItem(name, token);
  }

  private isSomebodyElses(): boolean {
    const tokens = [this.own.get(SESSION), localStorage.getItem(SESSION)];
    // Nearly always so, and asked for with each request.
    if (tokens[0] === tokens[1]) return false;
    const [own, stored] = tokens.map(token => decodeJwtPayload(token)?.sub);
    return own !== undefined && stored !== undefined && own !== stored;
  }
}
