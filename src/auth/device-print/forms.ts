import { encode_deviceprint } from './device-print';

// Functions for pages that send the device print in a query or a form of their own.

/** The query with one more pair, escaped as old form posts are. */
export function form_add_data(query: string, name: string, value: unknown): string {
  return `${query && `${query}&`}${name}=${String(value).replace(/[^A-Za-z0-9@*_+\-./]/g, escapeUnit)}`;
}

function escapeUnit(unit: string): string {
  const code = unit.charCodeAt(0).toString(16).toUpperCase();
  return code.length > 2 ? `%u${code.padStart(4, '0')}` : `%${code.padStart(2, '0')}`;
}

export function form_add_deviceprint(query: string, name: string, value: unknown): string {
  return form_add_data(query, `${name}d`, value);
}

/** Fills the field `pm_fp` of the page's first form. */
export function post_deviceprint(): true {
  fill(document.forms[0], 'pm_fp');
  return true;
}

export function post_fingerprints(form: HTMLFormElement): void {
  fill(form, 'deviceprint');
}

function fill(form: HTMLFormElement, field: string): void {
  (form.elements.namedItem(field) as HTMLInputElement).value = encode_deviceprint();
}
