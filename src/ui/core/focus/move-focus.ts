const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/**
 * Moves the focus among the elements of a list by the arrow keys, round its ends, and to them by Home and End. From outside
 * the list it goes to the first or the last element.
 */
export function moveFocus(event: KeyboardEvent, elements: HTMLElement[]): void {
  const { key } = event;
  const step = steps[key];
  if (!elements.length || !(step || key === 'Home' || key === 'End')) return;
  event.preventDefault();
  const from = elements.indexOf(document.activeElement as HTMLElement);
  const target = step ? (from < 0 && step < 0 ? -1 : (from + step) % elements.length) : key === 'Home' ? 0 : -1;
  elements.at(target)?.focus();
}
