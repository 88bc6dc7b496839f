/**
 * Changes pages, and opens all that lies above them, without a slide where the member wants less motion. Only the page under the
 * finger still slides.
 */
export function calmPages(outlet: HTMLIonRouterOutletElement): void {
  const lessMotion = matchMedia('(prefers-reduced-motion: reduce)');
  const commit = outlet.commit.bind(outlet);
  outlet.commit = (entering, leaving, options) =>
    commit(entering, leaving, lessMotion.matches && !options?.progressAnimation ? { ...options, duration: 0 } : options);
  // Sheets, dialogs and notices all fire this event.
  outlet.ownerDocument.addEventListener('willPresent', ({ target }) => {
    (target as HTMLIonModalElement | HTMLIonToastElement).animated = !lessMotion.matches;
  });
}
