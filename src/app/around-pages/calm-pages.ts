/** Changes pages without a slide where the member wants less motion, except for the one under the member's finger. */
export function calmPages(outlet: HTMLIonRouterOutletElement): void {
  const lessMotion = matchMedia('(prefers-reduced-motion: reduce)');
  const commit = outlet.commit.bind(outlet);
  outlet.commit = (entering, leaving, options) =>
    commit(entering, leaving, lessMotion.matches && !options?.progressAnimation ? { ...options, duration: 0 } : options);
}
