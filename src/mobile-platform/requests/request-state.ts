/** The state of a slice's requests, which it keeps beside its data. */
export interface RequestState {
  isLoading: boolean;
  error: unknown;
}

export const idle: RequestState = { isLoading: false, error: undefined };

/** Reducer of a request that starts. */
export function asked<S extends RequestState>(state: S): S {
  return { ...state, isLoading: true, error: undefined };
}

/** Reducer of a request that failed; the data held before stays. */
export function refused<S extends RequestState>(state: S, { error }: { error: unknown }): S {
  return { ...state, isLoading: false, error };
}
