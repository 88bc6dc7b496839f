import type { Location } from '@angular/common';

/**
 * Remembers the page that the member is on, and gives the question whether they are still there. A page that they have left and
 * opened again is another one.
 */
export function watchVisit(location: Location): () => boolean {
  // The router numbers every navigation.
  const visit = (): number | undefined => (location.getState() as { navigationId?: number } | null)?.navigationId;
  const now = visit();
  return () => visit() === now;
}
