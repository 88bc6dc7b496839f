import { Location } from '@angular/common';
import { inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { KeyValue } from '../store/authentication.actions';

/** The data of a new member in an invitation. Country and language are names from the back end's lists. */
export interface Invitation {
  firstName: string;
  lastName: string;
  username: string;
  country?: string;
  language?: string;
  /** Further data of the invitation, which are passed on to the back end. */
  additionalData?: Record<string, string>;
}

/** Reads the invitation, if there is one, from the page's address, and removes it there. To be called in an injection context. */
export function takeInvitation(): Invitation | undefined {
  const query = inject(ActivatedRoute).snapshot.queryParamMap;
  if (!query.keys.length) return undefined;
  const location = inject(Location);
  location.replaceState(location.path().split('?')[0], '', location.getState());

  const given = query.keys.map((name): [string, string] => [name, query.get(name) ?? '']).filter(([, value]) => value);
  const { firstName = '', lastName = '', username = '', country, language, ...others } = Object.fromEntries(given);
  const additionalData = Object.keys(others).length ? others : undefined;
  return { firstName, lastName, username, country, language, additionalData };
}

/** The entry with the name that an invitation gives, ignoring upper and lower case. */
export function entryNamed(name = '', entries: KeyValue[] = []): KeyValue | undefined {
  return entries.find(({ value }) => value.toLowerCase() === name.toLowerCase());
}
