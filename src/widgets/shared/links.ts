import { isSameOrigin } from 'trdx-ostrelos-ui-widget-core';

export const LinkType = {
  BackButton: 'back-button',
  Url: 'url',
  PhoneCall: 'phone-call',
  ExternalApp: 'external-app',
} as const;

export const ActionTarget = {
  Blank: '_blank',
  Self: '_self',
} as const;

/** Protocols whose addresses could run a script, or show a page in the name of the app. */
const refused = ['javascript:', 'vbscript:', 'data:'];

/** Whether an address from page data may be opened. The addresses of other apps may. */
export function isSafeAddress(address: string): boolean {
  try {
    return !refused.includes(new URL(address, document.baseURI).protocol);
  } catch {
    return false;
  }
}

/** Whether an address leads out of the app, as it stands or because the designer says so. */
export function isOutside(address: string, isExternal?: boolean): boolean {
  return !!isExternal || !isSameOrigin(address, document.baseURI);
}

/** An address of the app as its router takes it, also where a designer has copied it whole from the browser. */
export function asRoute(address: string): string {
  const { origin } = new URL(document.baseURI);
  return address.startsWith(origin) ? address.slice(origin.length) : address;
}

/**
 * Opens an address outside the app: in the phone's browser, or in the app that it belongs to. `noopener` keeps the page there
 * from controlling this one.
 */
export function openOutside(address: string, target?: string): void {
  if (isSafeAddress(address)) window.open(address, target, 'noopener');
  else console.error('address refused');
}
