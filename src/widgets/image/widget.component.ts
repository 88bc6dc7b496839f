import { HttpBackend, HttpClient } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, ElementRef, inject, type OnDestroy, ViewEncapsulation } from '@angular/core';
import { isSameOrigin, untilLoaded, WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import {
  catchError,
  defer,
  EMPTY,
  fromEvent,
  map,
  merge,
  type Observable,
  of,
  shareReplay,
  startWith,
  switchMap,
  take,
  takeWhile,
  tap,
  throwError,
  throwIfEmpty,
  timer,
} from 'rxjs';
import { askPlatform, platformHeaders, platformUrl } from '../shared/platform';
import { getBoxStyles, getPositionStyles, type BoxStyleConfig, type PositionStyleConfig, type StyleMap } from '../shared/styles';

export type ImageConfig = BoxStyleConfig &
  PositionStyleConfig & {
    useCompanyLogo?: boolean;
    /** The address needs a session token, so the block loads the picture itself. */
    usePlatformHeaders?: boolean;
    /** The picture covers the box as its background. */
    isBackgroundCover?: boolean;
    actionUrl?: string;
    actionTarget?: string;
  };

interface Logo {
  company?: { file?: { url?: string; formats?: { thumbnail?: { url?: string } } } };
}

/** A picture at a bound address, or the logo of the member's company. */
@Component({
  selector: 'ostrel-image-widget',
  templateUrl: './widget.component.html',
  styleUrl: './widget.component.scss',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ImageWidgetComponent extends WidgetBaseComponent<ImageConfig> implements OnDestroy {
  override readonly __databound = true;

  /**
   * A client without the app's interceptors, which would repeat the request for a missing picture, and end the session when one
   * is refused.
   */
  private readonly http = new HttpClient(inject(HttpBackend));
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;

  private readonly _imageCache = new Map<string, Observable<string>>();
  private readonly _styleCache = new Map<string, Observable<string>>();
  private readonly objectUrls: string[] = [];
  private backgroundImageLoaded = false;

  readonly imageUrl$ = this.config$.pipe(switchMap(() => this._imageUrl().pipe(catchError(() => EMPTY))));

  get style(): StyleMap {
    const cover = this.config.isBackgroundCover;
    return {
      ...getBoxStyles(this.config),
      ...getPositionStyles(this.config),
      backgroundImage: null,
      backgroundPosition: cover ? 'center' : null,
      backgroundSize: cover ? 'cover' : null,
      backgroundColor: this.backgroundImageLoaded ? this.config.backgroundColor : null,
    };
  }

  /** The same stream as long as the address stays the same, so that change detection doesn't cancel a request under way. */
  get backgroundImage(): Observable<string> | null {
    const { address } = this;
    if (!address || !this.config.isBackgroundCover) return null;
    const picture$ = (): Observable<string> =>
      this.config.usePlatformHeaders ? this.fetchCover(address) : this.watchCover(address);
    return this.remember(this._styleCache, `${!!this.config.usePlatformHeaders} ${address}`, () =>
      picture$().pipe(map(url => `url("${url}")`)),
    );
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.objectUrls.forEach(url => URL.revokeObjectURL(url));
  }

  private get address(): string {
    return String(this.controlMap['$main']?.value || '');
  }

  /** The picture stays when the bound address changes. Only a block that had no address yet takes the first one that comes. */
  _imageUrl(): Observable<string> {
    if (this.config.useCompanyLogo) {
      return this._getCompanyLogoUrlByDimension().pipe(switchMap(path => (path ? this._getImageUrl(path) : of(''))));
    }
    const control = this.controlMap['$main'];
    if (!control) return of('');
    return control.valueChanges.pipe(
      startWith(undefined),
      map(() => this.address),
      takeWhile(address => !address, true),
      switchMap(address => (address && this.config.usePlatformHeaders ? this._getImageUrl(address) : of(address))),
    );
  }

  _getCompanyLogoUrlByDimension(): Observable<string> {
    return this.get<Logo>('/views/dimensions', 'json').pipe(
      map(({ company }) => company?.file?.formats?.thumbnail?.url || company?.file?.url),
      map(url => (url ? `/image/strapi?url=${encodeURIComponent(url)}` : '')),
    );
  }

  _getImageUrl(address: string): Observable<string> {
    return this.remember(this._imageCache, address, () => this.fetch(address));
  }

  private fetchCover(address: string): Observable<string> {
    return this.fetch(address).pipe(tap(() => (this.backgroundImageLoaded = true)));
  }

  /** Keeps the result for an address. After a failure, the next subscriber sends a new request. */
  private remember(cache: Map<string, Observable<string>>, key: string, make: () => Observable<string>): Observable<string> {
    let result$ = cache.get(key);
    if (!result$) {
      result$ = make().pipe(
        throwIfEmpty(),
        tap({ error: () => cache.delete(key) }),
        catchError(() => EMPTY),
        shareReplay({ bufferSize: 1, refCount: true }),
      );
      cache.set(key, result$);
    }
    return result$;
  }

  /**
   * Gives the address of a cover at once, and anew if the picture could only be loaded later: browsers neither report a background
   * that fails to load nor try it again before it has changed.
   */
  private watchCover(address: string): Observable<string> {
    let wasLost = false;
    const loaded$ = defer(() => {
      const picture = new Image();
      picture.src = address;
      return merge(fromEvent(picture, 'load'), fromEvent(picture, 'error').pipe(switchMap(error => throwError(() => error))));
    });
    return loaded$.pipe(
      take(1),
      untilLoaded(this.element, () => (wasLost = true)),
      switchMap(() => (wasLost ? timer(0, 50).pipe(take(2)) : EMPTY)),
      map(turn => (turn ? address : '')),
      startWith(address),
    );
  }

  private fetch(address: string): Observable<string> {
    return this.get<Blob>(address, 'blob').pipe(
      map(picture => URL.createObjectURL(picture)),
      tap(url => this.objectUrls.push(url)),
    );
  }

  private get<T>(address: string, responseType: 'json' | 'blob'): Observable<T> {
    return askPlatform(context => {
      const url = /^https?:\/\//.test(address) ? address : platformUrl(context, address);
      // The session token is sent only to the back end, whatever address a page names.
      const headers = platformHeaders(isSameOrigin(url, context.apiUrl) ? context : { ...context, jwtBearer: undefined });
      return this.http.get<T>(url, { headers, responseType: responseType as 'json' });
    }).pipe(untilLoaded(this.element, error => console.error('Http error', error)));
  }
}
