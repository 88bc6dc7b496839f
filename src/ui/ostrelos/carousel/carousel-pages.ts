/** How many slides there are, how many are seen at a time, and how many one press moves. */
export interface CarouselSize {
  count: number;
  visible: number;
  step: number;
}

/** The last slide with which a page can begin and still be full. */
const lastStart = ({ count, visible }: CarouselSize) => Math.max(count - visible, 0);

/** The first slide of every page. The last page begins early enough to be full. */
export function pageStarts(size: CarouselSize): number[] {
  if (!size.count) return [];
  const last = lastStart(size);
  return [...Array.from({ length: Math.ceil(last / size.step) }, (_, page) => page * size.step), last];
}

/** After the last page comes the first. */
export function nextStart(from: number, size: CarouselSize): number {
  const last = lastStart(size);
  return from >= last ? 0 : Math.min(from + size.step, last);
}

/** Before the first page comes the last. From there it goes back to a multiple of the step. */
export function previousStart(from: number, size: CarouselSize): number {
  const last = lastStart(size);
  if (from === 0) return last;
  return from === last ? last - (last % size.step || size.step) : Math.max(from - size.step, 0);
}
