import { cloneDeepWith } from 'es-toolkit';

const blank = '***';
const secretName = /pass(word|phrase)|token|secret|jwt|credential|authorization|^((verification|mfa|company|pass)[\w-]*)?code$/i;
/** Matches session tokens, and secrets in addresses and in JSON texts. */
const secretText =
  /(\beyJ)[\w-]+(?:\.[\w-]+)+|((?:password|token|secret|jwt|code)=)[^&\s"]+|((?:password|token|secret|jwt|code)"\s*:\s*")[^"]+/gi;

/** A copy of a value that is fit for a log: passwords, codes and tokens are blanked, however deep they lie. */
export function blankSecrets<T>(value: T): T {
  return cloneDeepWith(value, (part: unknown, name) => {
    if (typeof name === 'string' && secretName.test(name) && (typeof part === 'string' || typeof part === 'number')) {
      return blank;
    }
    // `cloneDeepWith` can't copy a `DOMException`.
    const text = part instanceof DOMException ? String(part) : part;
    return typeof text === 'string' ? text.replace(secretText, `$1$2$3${blank}`) : undefined;
  });
}
