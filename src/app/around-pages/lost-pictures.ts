import { renewals$ } from '~/util';
import { exhaustMap, filter, fromEvent, groupBy, map, mergeMap, take } from 'rxjs';

type Picture = SVGUseElement | HTMLImageElement;

/** Loads pictures and icons again whose file failed to load, since browsers try it only once. */
export function redrawLostPictures(document: Document): void {
  const lost$ = fromEvent(document, 'error', { capture: true }).pipe(
    map(({ target }) => target),
    filter(target => target instanceof SVGUseElement || target instanceof HTMLImageElement),
    groupBy(fileOf),
  );
  const retries$ = lost$.pipe(
    mergeMap(pictures$ =>
      pictures$.pipe(
        exhaustMap((_, attempt) => renewals$(document.body, { error: undefined, attempt }).pipe(take(1))),
        map(() => pictures$.key),
      ),
    ),
  );
  retries$.subscribe(file => {
    for (const picture of document.querySelectorAll<Picture>('use, img')) if (fileOf(picture) === file) loadAgain(picture);
  });
}

function fileOf(picture: Picture): string {
  return picture instanceof SVGUseElement ? picture.href.baseVal.split('#')[0] : picture.src;
}

function loadAgain(picture: Picture): void {
  for (const attribute of picture.attributes) {
    const { name, value } = attribute;
    if (/(href|src)$/.test(name)) attribute.value = value;
  }
}
