import { noRecords, type Records } from '../state/records';

export function sampleRecords(_now: Date): Records {
  return noRecords();
}
