import { format, parseISO } from 'date-fns';
import { sortBy } from 'es-toolkit';
import type { MedicationEvent, MedicationEventList } from './medication';

/** Doses as a list shows them: under their time or day, from the earliest on. */
export interface GroupedDoses<Filters = string[]> {
  /** False until the back end has answered: only then does an empty list mean that there is nothing. */
  isLoaded: boolean;
  medications: Map<string, MedicationEvent[]>;
  filters: Filters;
}

/** Groups in the order of their first item. */
function group<T, K>(items: T[], keyOf: (item: T) => K): Map<K, T[]> {
  const groups = new Map<K, T[]>();
  for (const item of items) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item]);
  return groups;
}

/** Groups by the local time, written in the given pattern. */
export function groupDoses(list: MedicationEventList | null, pattern: string): GroupedDoses {
  const sorted = sortBy(list?.medications ?? [], [({ time }) => parseISO(time)]);
  const medications = group(sorted, ({ time }) => format(parseISO(time), pattern));
  return { isLoaded: !!list, medications, filters: list?.filters ?? [] };
}

/** Months such as "2024-02" under their years. */
export function groupMonths(months: string[]): Map<number, string[]> {
  return group([...months].sort(), month => parseInt(month));
}
