import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, filter, fromEvent, merge, Subject, switchMap, tap, timer } from 'rxjs';
import { openLogOuts } from '~/util';
import type { EndedBy } from '../store/authentication.actions';
import { decodeJwtPayload, type JwtPayload } from './jwt';

const SESSION = 'auth_token';
const REFRESH = 'refresh_token';

/**
 * The tokens of this page's session. They are kept in the local storage, which all tabs of a browser share. So each page
 * remembers its own: it ignores those of another tab, and restores its own when another tab has removed them.
 */
@Injectable({ providedIn: 'root' })
export class SessionTokens {
  private readonly own = new Map<string, string>();
  /** The member whose session this is, until it ends. Kept after a timeout: the page still shows the member's data. */
  private member?: JwtPayload;
  /**
   * The session token that this page has removed at its start. A tab that is still open may put it back at the very moment of a
   * sign-in here, which is newer.
   */
  private readonly removed = localStorage.getItem(SESSION);
  /** Whether another tab has just been opened, which has removed the stored tokens. */
  private areClearedAway = false;
  private readonly endedElsewhere = new Subject<EndedBy>();
  /** Informs the other tabs that a member has logged out. */
  private readonly logOuts = openLogOuts();

  /** Emits when this session has ended because of another tab: the member has logged out there, or somebody else has signed in. */
  readonly endedElsewhere$ = this.endedElsewhere.asObservable();

  constructor() {
    // The app always starts signed out. Tabs that are open restore their own tokens.
    this.remove();
    inject(DestroyRef).onDestroy(() => this.logOuts.close());
    fromEvent<MessageEvent<string | undefined>>(this.logOuts, 'message')
      .pipe(
        filter(({ data: member }) => !member || !this.member?.sub || member === this.member.sub),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.leave('member'));
    // A page in the browser's back/forward cache gets no events until it is shown again.
    merge(fromEvent(window, 'storage'), fromEvent(window, 'pageshow'))
      .pipe(
        tap(() => this.compare()),
        // Waits a second, since the other tab may be about to sign somebody in, whose tokens would be overwritten.
        switchMap(() => (this.areClearedAway ? timer(1000) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.putBack());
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

  /** Removes the tokens. Without `by`, as after a timeout, the session itself is still to be ended. */
  clear(by?: EndedBy): void {
    if (this.own.size && !this.isSomebodyElses()) this.remove();
    this.own.clear();
    if (!by) return;
    if (by === 'member' && this.member) this.logOuts.postMessage(this.member.sub);
    this.member = undefined;
  }

  private read(name: string): string | null {
    if (this.isSomebodyElses()) return null;
    this.catchUp();
    return ((localStorage.getItem(SESSION) || this.areClearedAway) && this.own.get(name)) || null;
  }

  private write(name: string, token: string | null | undefined): void {
    if (name === SESSION) this.member = token ? (decodeJwtPayload(token) ?? {}) : undefined;
    if (token) this.own.set(name, token);
    else this.own.delete(name);
    this.store();
  }

  /**
   * Stores both tokens, so that they always belong together. The session token comes last, since other tabs look at both when it
   * changes. An absent token would be stored as the text "undefined" and taken for a token.
   */
  private store(): void {
    for (const name of [REFRESH, SESSION]) {
      const token = this.own.get(name);
      if (token) localStorage.setItem(name, token);
      else localStorage.removeItem(name);
    }
  }

  private remove(): void {
    for (const name of [SESSION, REFRESH]) localStorage.removeItem(name);
  }

  private leave(by: EndedBy): void {
    if (!this.member) return;
    this.clear('other');
    this.endedElsewhere.next(by);
  }

  private compare(): void {
    if (this.own.size && this.removed && localStorage.getItem(SESSION) === this.removed) this.store();
    if (this.isSomebodyElses()) this.leave('other');
    this.catchUp();
    this.areClearedAway = this.own.size > 0 && !localStorage.getItem(SESSION);
  }

  /**
   * Takes over the newer tokens that the same member has in another tab. The refresh token only changes with the session token. One
   * that is stored beside this page's session token is of a tab that is about to store both, and may be somebody else's.
   */
  private catchUp(): void {
    const session = localStorage.getItem(SESSION);
    if (!session || session === this.own.get(SESSION) || session === this.removed) return;
    for (const [name, token] of this.own) this.own.set(name, localStorage.getItem(name) || token);
  }

  private putBack(): void {
    this.areClearedAway = false;
    if (!localStorage.getItem(SESSION)) this.store();
  }

  private isSomebodyElses(): boolean {
    const own = this.own.get(SESSION);
    const stored = localStorage.getItem(SESSION);
    // The usual case first, without decoding any token, since this runs with each request.
    if (!this.member || !stored || own === stored || stored === this.removed) return false;
    return !this.member.sub || this.member.sub !== decodeJwtPayload(stored)?.sub;
  }
}
