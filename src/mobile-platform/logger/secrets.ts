import { cloneDeepWith } from 'es-toolkit';

const blank = '***';
const secretName =
  /pass(word|phrase)|token|secret|jwt|credential|authorization|(verification|registration) ?id|^((verification|mfa|company|pass)[\w-]*)?code$/i;
/** Matches session tokens, and secrets in addresses and in JSON texts. */
const secretText =
  /(\beyJ)[\w-]+(?:\.[\w-]+)+|((?:password|token|secret|jwt|code|verificationid)=)[^&\s"]+|((?:password|token|secret|jwt|code)"\s*:\s*")[^"]+/gi;

/** A copy of a value that is fit for a log: passwords, codes and tokens are blanked, however deep they lie. */
export function blankSecrets<T>(value: T): T {
  return cloneDeepWith(value, (part: unknown, name) => {
    if (isSecretAction(part)) return { ...part, payload: blank };
    if (typeof name === 'string' && secretName.test(name) && part != null && typeof part !== 'boolean') return blank;
    // `cloneDeepWith` can't copy a `DOMException`.
    const text = part instanceof DOMException ? String(part) : part;
    return typeof text === 'string' ? text.replace(secretText, `$1$2$3${blank}`) : undefined;
  });
}

/** Some actions have no other data than the secret that their type names. */
function isSecretAction(part: unknown): part is { type: string; payload: string } {
  const { type, payload } = Object(part) as Record<string, unknown>;
  return typeof type === 'string' && typeof payload === 'string' && secretName.test(type);
}
