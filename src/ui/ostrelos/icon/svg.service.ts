import { Injectable, type OnDestroy, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { BehaviorSubject, type Observable, combineLatest, filter, map } from 'rxjs';
import { KvrConfigService } from '../foundation';
import { browserVersionBelow, spriteFiles } from './sprites';

const pageUrl = (): string => location.href.replace(location.hash, '');

/**
 * Inlines the sprites into the page, each with a prefix before its ids, and gives icons the prefix for their references. The host
 * provides it at its root and calls `preloadAll()` once. Without it, icons refer to the sprite files.
 */
@Injectable()
export class KvrSvgService implements OnDestroy {
  private readonly config = inject(KvrConfigService);
  /** Old versions of Edge show symbols from sprite files, but not inlined ones. */
  private readonly isOldEdge = browserVersionBelow('Edge', 15);
  /** Old versions of Firefox resolve a reference such as `#id` against the base address instead of the page's. */
  private readonly isOldFirefox = browserVersionBelow('Firefox', 56);

  private readonly _baseUrl$ = new BehaviorSubject(pageUrl());
  private readonly _icons$ = new BehaviorSubject<string | null>(null);
  private readonly _vectorIcons$ = new BehaviorSubject<string | null>(null);
  private readonly _badges$ = new BehaviorSubject<string | null>(null);
  private readonly subscription = inject(Router)
    .events.pipe(filter(event => event instanceof NavigationEnd))
    .subscribe(() => this._baseUrl$.next(pageUrl()));

  readonly _iconPrefix$ = this._selectIconPrefix(this._icons$, spriteFiles.icon);
  readonly _vectorIconPrefix$ = this._selectIconPrefix(this._vectorIcons$, spriteFiles.vector);
  readonly _badgePrefix$ = this._selectIconPrefix(this._badges$, spriteFiles.badge);

  ngOnDestroy(): void {
    this.subscription.unsubscribe();
  }

  preloadAll(): void {
    this.tick();
    this.preloadIcons('kvr-icon-');
    this.preloadVectorIcons('kvr-vector-icon');
    this.preloadBadges('kvr-badge-');
  }

  preloadIcons(prefix: string): void {
    this.preload(this._icons$, spriteFiles.icon, prefix);
  }

  preloadVectorIcons(prefix: string): void {
    this.preload(this._vectorIcons$, spriteFiles.vector, prefix);
  }

  preloadBadges(prefix: string): void {
    this.preload(this._badges$, spriteFiles.badge, prefix);
  }

  /** Emits all prefixes again, so that the icons update their references. */
  tick(): void {
    this._baseUrl$.next(pageUrl());
    for (const prefix$ of [this._icons$, this._vectorIcons$, this._badges$]) prefix$.next(prefix$.value);
  }

  private preload(prefix$: BehaviorSubject<string | null>, file: string, prefix: string): void {
    if (this.isOldEdge) return;
    void this._prependInlineSVG(this.config.assetUrl + file, prefix);
    prefix$.next(prefix);
  }

  private _selectIconPrefix(prefix$: Observable<string | null>, file: string): Observable<string> {
    return combineLatest([prefix$, this._baseUrl$]).pipe(
      map(([prefix, baseUrl]) => {
        if (this.isOldEdge || prefix === null) return `${this.config.assetUrl}${file}#`;
        return `${this.isOldFirefox ? baseUrl : ''}#${prefix}`;
      }),
    );
  }

  // Uses `fetch`, since the interceptors of the app's HTTP client add a token and watch for a failing back end.
  private async _prependInlineSVG(url: string, prefix: string): Promise<void> {
    const id = `${prefix}-inlined`;
    if (document.getElementById(id)) return;
    const sprite = await fetch(url)
      .then(response => (response.ok ? response.text() : undefined))
      .catch(() => undefined);
    // After a failed request, a later preload may still add the sprite.
    if (sprite === undefined || document.getElementById(id)) return;
    const holder = document.createElement('div');
    holder.id = id;
    holder.style.display = 'none';
    holder.innerHTML = sprite.replace(/id="([^"]*)"/gi, (_, name: string) => `id="${prefix}${name}"`);
    document.body.prepend(holder);
  }
}
