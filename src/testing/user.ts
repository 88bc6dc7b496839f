/*
 * Lets a test act on a mounted component through the texts on it, by way of its `host` and `show`.
 * Buttons and fields are looked up anew on each call, so a redraw that replaces elements does no
 * harm, and a text without a match throws. `press` and `type` end with `show()`, so `text()` then
 * reads the redrawn state.
 */
import type { Mounted } from './index';

/** Uses a drawn screen as a member does, who finds buttons and fields by their texts. */
export function userOf({ host, show }: Pick<Mounted<unknown>, 'host' | 'show'>) {
  const buttons = (): HTMLButtonElement[] => [...host.querySelectorAll('button')];
  const button = (text: string): HTMLButtonElement => {
    const found = buttons().find(({ textContent }) => textContent?.trim() === text);
    if (!found) throw new Error(`There is no button "${text}".`);
    return found;
  };
  const field = (label: string): HTMLInputElement => {
    // Only an input's first label counts, and its whole trimmed text must match: "Name" does not
    // find "Name *".
    const found = [...host.querySelectorAll('input')].find(({ labels }) => labels?.[0]?.textContent?.trim() === label);
    if (!found) throw new Error(`There is no field "${label}".`);
    return found;
  };

  return {
    text: () => (host.textContent ?? '').replace(/\s+/g, ' ').trim(),
    canPress: (text: string) => !button(text).disabled,
    press(text: string) {
      button(text).click();
      show();
    },
    field,
    /** Fills in a field and leaves it. */
    type(label: string, text: string) {
      const input = field(label);
      input.value = text;
      input.dispatchEvent(new Event('input'));
      input.dispatchEvent(new Event('blur'));
      show();
    },
  };
}
