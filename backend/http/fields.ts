/** A JSON record from outside, of which nothing is known yet. */
export type Fields = Record<string, unknown>;

export const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value);

export const fieldsOf = (value: unknown): Fields => (isFields(value) ? value : {});

export const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** The record behind a JSON text; an empty one for anything else. */
export function parseFields(text: unknown): Fields {
  try {
    return fieldsOf(JSON.parse(textOf(text)));
  } catch {
    return {};
  }
}

/** Changes laid over a stored record, which keeps its id whatever was sent. */
export const merged = <T extends { _id: string }>(stored: T, changes: Fields): T => ({ ...stored, ...changes, _id: stored._id });
