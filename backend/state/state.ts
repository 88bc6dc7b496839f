import { randomUUID } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';
import { sampleAccounts } from '../seed/accounts';
import type { Account, ProfileMetadata } from './account';

export interface Session {
  account: Account;
  refreshToken: string;
  /** The session tokens of this session, the first one and those renewed. */
  tokens: string[];
}

/** A link that was mailed and not used yet. */
export interface MailedLink {
  id: string;
  for: 'registration' | 'password';
  account: Account;
}

/** An answer that replaces the usual one, set through `/local/answers`. */
export interface SetAnswer {
  method?: string;
  /** The path of the requests to answer. With "*" at its end, it matches every address that begins with it. */
  path: string;
  /** The HTTP status of the answer; 0 cuts the connection. */
  status?: number;
  /** How many more requests get this answer. */
  times: number;
  delayMs: number;
  body?: unknown;
}

export interface LoggedRequest {
  at: number;
  method: string;
  path: string;
  /** The query as it was received, undecoded; null without "?". */
  query: string | null;
  headers: IncomingHttpHeaders;
  body: unknown;
}

/** A message that a real back end would have sent to somebody. */
export interface Message {
  at: number;
  to: string;
  kind: 'code' | 'reset-link' | 'registration-link';
  type?: 'EMAIL' | 'SMS' | 'PHONE';
  code?: string;
  link?: string;
}

/** Everything that the server remembers. */
export interface State {
  accounts: Account[];
  sessions: Session[];
  /** Tokens of sessions that ended before the tokens expired. */
  endedTokens: Set<string>;
  links: MailedLink[];
  /** What people entered before they registered, by e-mail address in small letters. */
  newcomers: Map<string, { variation: string; metadata: Partial<ProfileMetadata> }>;
  supportIncidents: number;
  answers: SetAnswer[];
  requests: LoggedRequest[];
  outbox: Message[];
}

export const freshState = (): State => ({
  accounts: sampleAccounts(new Date()),
  sessions: [],
  endedTokens: new Set(),
  links: [],
  newcomers: new Map(),
  supportIncidents: 1000,
  answers: [],
  requests: [],
  outbox: [],
});

export const sameAddress = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export const accountOf = ({ accounts }: State, email: string) =>
  accounts.find(({ identity }) => sameAddress(identity.username, email));

/** An id of letters and digits only, since the app reads some ids from an address without decoding them. */
export const newId = () => randomUUID().replaceAll('-', '');
