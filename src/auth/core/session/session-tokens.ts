import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, filter, fromEvent, merge, Subject, switchMap, tap, timer } from 'rxjs';
import { openLogOuts } from '~/util';
import type { EndedBy } from '../store/authentication.actions';
import { decodeJwtPayload, type JwtPayload } from './jwt';

const SESSION = 'auth_token';
const REFRESH = 'refresh_token';

/** Whose session token the local storage holds, as this page sees it. */
enum Stored {
  None,
  /** This page's own. */
  Own,
  /** A newer one of the same member, from another tab. */
  Renewed,
  /** The one that was there before this page started: a tab that was open by then has put it back. */
  Outdated,
  SomebodyElses,
}

/**
 * The tokens of this page's session. They are kept in the local storage, which all tabs of a browser share. So the page remembers its
 * own, and looks whose the stored ones are before it uses them.
 */
@Injectable({ providedIn: 'root' })
export class SessionTokens {
  private readonly own = new Map<string, string>();
  /** The member whose session this is, until it ends. Kept after a timeout: the page still shows the member's data. */
  private member?: JwtPayload;
  private readonly outdated = localStorage.getItem(SESSION);
  /** True for a second after another tab has started, which removes the stored tokens. */
  private hasTabStarted = false;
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
        tap(() => this.followOtherTabs()),
        // Waits a second, since the tab that has started may be about to sign somebody in, whose tokens would be overwritten.
        switchMap(() => (this.hasTabStarted ? timer(1000) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        this.hasTabStarted = false;
        if (this.stored === Stored.None) this.store();
      });
  }

  get session(): string | null {
    return this.read(SESSION);
  }

  set session(token: string | null | undefined) {
    this.member = token ? (decodeJwtPayload(token) ?? {}) : undefined;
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
    if (this.own.size && this.stored !== Stored.SomebodyElses) this.remove();
    this.own.clear();
    if (!by) return;
    if (by === 'member' && this.member) this.logOuts.postMessage(this.member.sub);
    this.member = undefined;
  }

  private get stored(): Stored {
    const token = localStorage.getItem(SESSION);
    if (!token) return Stored.None;
    if (token === this.own.get(SESSION)) return Stored.Own;
    if (token === this.outdated) return Stored.Outdated;
    // Last, since this runs with each request, and decoding takes a while.
    const isSameMember = !!this.member?.sub && this.member.sub === decodeJwtPayload(token)?.sub;
    return isSameMember ? Stored.Renewed : Stored.SomebodyElses;
  }

  private read(name: string): string | null {
    const { stored } = this;
    if (stored === Stored.SomebodyElses || (stored === Stored.None && !this.hasTabStarted)) return null;
    if (stored === Stored.Renewed) this.takeOver();
    return this.own.get(name) ?? null;
  }

  private write(name: string, token: string | null | undefined): void {
    if (token) this.own.set(name, token);
    else this.own.delete(name);
    this.store();
  }

  /** Stores both tokens, the session token last: other tabs look at both when it changes. */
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

  /** To be called when another tab has changed the tokens. */
  private followOtherTabs(): void {
    const { stored } = this;
    this.hasTabStarted = stored === Stored.None && this.own.size > 0;
    if (stored === Stored.Renewed) this.takeOver();
    if (stored === Stored.Outdated && this.own.size) this.store();
    if (stored === Stored.SomebodyElses) this.leave('other');
  }

  /** Only together: a refresh token that is stored beside this page's own session token may be somebody else's, who is signing in. */
  private takeOver(): void {
    for (const [name, token] of this.own) this.own.set(name, localStorage.getItem(name) || token);
  }

  private leave(by: EndedBy): void {
    if (!this.member) return;
    this.clear('other');
    this.endedElsewhere.next(by);
  }
}
