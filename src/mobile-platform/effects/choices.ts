interface Choice<T> {
  id: string;
  value: T;
  isStored: boolean;
  /** Whether it was stored before the records were last asked for, so that the answer holds it. */
  isKnown?: boolean;
}

/** What a member has chosen for some records, in the order in which it is sent. Screens show a choice before the back end has answered. */
export type Choices<T> = readonly Choice<T>[];

export function choose<T>(choices: Choices<T>, id: string, value: T): Choices<T> {
  return [...choices, { id, value, isStored: false }];
}

/** Takes the answer to the oldest choice that waits for one. A refused choice is undone; later ones stay. */
export function settle<T>(choices: Choices<T>, isStored: boolean): Choices<T> {
  const answered = choices.find(choice => !choice.isStored);
  return choices.flatMap(choice => (choice !== answered ? choice : isStored ? { ...choice, isStored } : []));
}

/** To be called when records are asked for: the answer will hold the choices that are stored by now. */
export function known<T>(choices: Choices<T>): Choices<T> {
  return choices.map(choice => (choice.isStored ? { ...choice, isKnown: true } : choice));
}

/** Drops the choices that records which have just been loaded are known to hold. `loaded` are the ids of those records. */
export function unsettled<T>(choices: Choices<T>, loaded: (string | undefined)[]): Choices<T> {
  return choices.filter(({ id, isKnown }) => !isKnown || !loaded.includes(id));
}

/** The value that a record has now: the last choice, or what was loaded. */
export function chosen<T>(choices: Choices<T>, id: string, loaded: T): T {
  return choices.reduce((value, choice) => (choice.id === id ? choice.value : value), loaded);
}
