import { AUTH_LABEL_KEYS } from '../../../src/auth/app/label-keys';
import { DEFAULT_AUTH_LABELS } from '../../../src/auth/core/config/default-labels';
import { SOLVANCE_AUTH_LABELS } from '../../../src/auth/screens/config/labels';

type Table = Record<string, Record<string, string>>;
type Keys = typeof AUTH_LABEL_KEYS;
type Key = { [Group in keyof Keys]: Keys[Group][keyof Keys[Group]] }[keyof Keys];

const library: Table = DEFAULT_AUTH_LABELS;
const screens: Table = SOLVANCE_AUTH_LABELS;

/** The English sign-in texts that the app itself contains, by their keys. Where labels share a key, the text of the first one counts. */
export const authTexts = Object.fromEntries(
  Object.entries<Record<string, string>>(AUTH_LABEL_KEYS)
    .flatMap(([group, keys]) =>
      Object.entries(keys).map(([label, key]) => [key, screens[group]?.[label] ?? library[group][label]]),
    )
    .reverse(),
) as Record<Key, string>;
