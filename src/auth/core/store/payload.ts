/** For an action that carries its data as one value, under `payload`. */
export const payload =
  <T>() =>
  (value: T): { payload: T } => ({ payload: value });
