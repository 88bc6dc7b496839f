/** A JSON record from a request, whose fields have not been checked yet. */
export type Fields = Record<string, unknown>;

export const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value);

export const fieldsOf = (value: unknown): Fields => (isFields(value) ? value : {});

export const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Parses a JSON text into a record; gives an empty one for anything else. */
export function parseFields(text: unknown): Fields {
  try {
    return fieldsOf(JSON.parse(textOf(text)));
  } catch {
    return {};
  }
}

/** Merges changes into a stored record, which keeps its id whatever was sent. */
export const merged = <T extends { _id: string }>(stored: T, changes: Fields): T => ({ ...stored, ...changes, _id: stored._id });
