/*
 * Holds the record of lent functions as one replaceable value: setting it informs the subscribers,
 * while `has` and `call` look into the latest record.
 */
import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

export type CustomMethod = (...args: unknown[]) => unknown;

/** Functions that the host of a page lends to its blocks, by name. */
@Injectable()
export class CustomMethodsService {
  private readonly methods$ = new BehaviorSubject<Record<string, CustomMethod>>({});
  readonly customMethods$ = this.methods$.asObservable();

  get customMethods(): Record<string, CustomMethod> {
    return this.methods$.value;
  }
  set customMethods(methods: Record<string, CustomMethod>) {
    this.methods$.next(methods);
  }

  has(name: string): boolean {
    // Own names only, so `toString` isn't found in an empty record. A null record or entry counts
    // as missing.
    return Object.hasOwn(this.customMethods ?? {}, name) && Boolean(this.customMethods[name]);
  }

  call(name: string, ...args: unknown[]): unknown {
    if (!this.has(name)) throw new Error(`Function with ${name} does not exist.`);
    return this.customMethods[name](...args);
  }
}
