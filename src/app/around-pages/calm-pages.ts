/** Changes pages and opens sheets without a slide where the member wants less motion, except for the one under the finger. */
export function calmPages(outlet: HTMLIonRouterOutletElement): void {
  const lessMotion = matchMedia('(prefers-reduced-motion: reduce)');
  const commit = outlet.commit.bind(outlet);
  outlet.commit = (entering, leaving, options) =>
    commit(entering, leaving, lessMotion.matches && !options?.progressAnimation ? { ...options, duration: 0 } : options);
  // Sheets, toasts and all other overlays tell it by this name, too.
  outlet.ownerDocument.addEventListener('willPresent', ({ target }) => {
    (target as HTMLIonModalElement).animated = !lessMotion.matches;
  });
}
