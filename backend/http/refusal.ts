/** Ends a request with an error: `{"message": "<code>"}`. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status = 400,
  ) {
    super(message);
  }
}

export const notFound = () => new Refusal('Not found', 404);

/** Gives the value back, or answers with a 404 when there is none. */
export function found<T>(value: T | undefined | null): T {
  if (value == null) throw notFound();
  return value;
}
