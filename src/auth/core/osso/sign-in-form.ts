import type { LoginFormValue } from '../store/osso.types';

const FIELDS = [
  ['Username', 'username'],
  ['Password', 'password'],
  ['ApplicationName', 'applicationName'],
  ['RPID', 'rpid'],
  ['FailureUrl', 'failureUrl'],
  ['RelayState', 'relayState'],
] as const;

/**
 * The hidden form that signs a member in at the identity provider. It is built from elements, not from HTML text, so that no
 * value can inject markup.
 */
export function signInForm(document: Document, action: string | undefined, value: LoginFormValue): HTMLFormElement {
  const form = document.createElement('form');
  form.id = 'brandedForm';
  form.method = 'post';
  form.noValidate = true;
  form.action = action ?? '';
  for (const [name, control] of FIELDS) {
    const input = document.createElement('input');
    input.type = 'hidden';
    input.name = name;
    input.setAttribute('value', value[control] ?? '');
    form.append(input);
  }
  return form;
}
