/**
 * Names the parts of a date picker for screen readers. The mobile kit knows English names alone, and writes some anew at each tap.
 * The returned function ends it.
 */
export function namePickerParts(picker: HTMLElement, language: string): () => void {
  const root = picker.shadowRoot;
  if (!root || /^en\b/.test(language)) return () => undefined;
  const fields = new Intl.DisplayNames(language, { type: 'dateTimeField' });
  const times = new Intl.RelativeTimeFormat(language, { numeric: 'auto' });
  const names: Partial<Record<string, string>> = {
    'Select an hour': fields.of('hour'),
    'Select a minute': fields.of('minute'),
    'Select a day period': fields.of('dayPeriod'),
    'Select a month': fields.of('month'),
    'Select a year': fields.of('year'),
    // The button's own text is the month.
    'Show year picker': '',
    'Hide year picker': '',
  };
  const arrows = { 'previous-button': times.format(-1, 'month'), 'next-button': times.format(1, 'month') };
  const named = new WeakSet<Element>();
  const name = (): void => {
    // They hand the name on to a button inside, and have none again.
    for (const [part, label] of Object.entries(arrows)) {
      const arrow = root.querySelector(`[part~='${part}']`);
      if (!arrow || named.has(arrow)) continue;
      named.add(arrow);
      arrow.ariaLabel = label;
    }
    for (const part of root.querySelectorAll('[aria-label]')) {
      const label = part.ariaLabel ?? '';
      const own = names[label] ?? label.replace(/^Today(?=, )/, times.format(0, 'day'));
      if (own !== label) part.ariaLabel = own;
    }
  };
  const changes = new MutationObserver(name);
  changes.observe(root, { attributeFilter: ['aria-label'], childList: true, subtree: true });
  name();
  return () => changes.disconnect();
}
