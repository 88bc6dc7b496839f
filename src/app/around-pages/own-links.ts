import { DOCUMENT, inject, Injectable, NgZone } from '@angular/core';
import { DefaultUrlSerializer, Router, type UrlTree } from '@angular/router';

/**
 * Leads links to the app's own pages through the router, be they in a text, in a document or on a picture: the browser would load
 * the app afresh, which ends the session. Links to files, to the back end and to other sites stay the browser's.
 */
export function followOwnLinks(): void {
  const document = inject(DOCUMENT);
  const router = inject(Router);
  const zone = inject(NgZone);

  const isOwnPage = ({ protocol, host, pathname }: HTMLAnchorElement): boolean =>
    protocol === location.protocol &&
    host === location.host &&
    router.config.some(({ path = '' }) => path.split('/')[0] === pathname.split('/')[1]);

  document.addEventListener('click', event => {
    const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]');
    // With a key held, the member wants another tab or the file. Another listener may have followed the link already.
    if (!link || event.defaultPrevented || event.ctrlKey || event.metaKey || event.shiftKey || event.altKey) return;
    if (link.hasAttribute('download') || !isOwnPage(link)) return;
    event.preventDefault();
    const [, place] = /^#(.+)/.exec(link.getAttribute('href') ?? '') ?? [];
    // Only within this page: those that were left stay alive, and may have the same ids.
    if (place)
      link
        .closest('.ion-page')
        ?.querySelector(`#${CSS.escape(place)}`)
        ?.scrollIntoView();
    else zone.run(() => void router.navigateByUrl(link.pathname + link.search + link.hash));
  });
}

/** Reads a "%" that begins no valid code as the sign itself, as in "50% off". Angular's own serializer would refuse the whole address. */
@Injectable()
export class LenientUrlSerializer extends DefaultUrlSerializer {
  override parse(url: string): UrlTree {
    return super.parse(url.replace(/(?:%[\da-f]{2})+|%/gi, code => (isReadable(code) ? code : code.replaceAll('%', '%25'))));
  }
}

function isReadable(code: string): boolean {
  try {
    return !!decodeURIComponent(code);
  } catch {
    return false;
  }
}
