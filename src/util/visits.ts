import type { Location } from '@angular/common';

/**
 * Remembers the page that the member is on, and returns a function that tells whether they are still there. A page that they have
 * left and opened again counts as another one.
 */
export function watchVisit(location: Location): () => boolean {
  // The router numbers every navigation.
  const visit = (): number | undefined => (location.getState() as { navigationId?: number } | null)?.navigationId;
  const now = visit();
  return () => visit() === now;
}
