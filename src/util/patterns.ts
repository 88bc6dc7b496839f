/** First and last names: ASCII letters and white space. */
export const namePattern = '^[a-zA-Z\\s]+$';

const localCharacter = '[^<>()[\\].,;:@"\\s\\u00a9\\u00ae\\u2000-\\u3300\\ud000-\\udfff]';
const local = `(?:${localCharacter}+(?:\\.${localCharacter}+)*|"[^\\n\\r\\u2028\\u2029]+")`;
const letter =
  'a-zA-Z\\u0080-\\u02af\\u0300-\\u07ff\\u0900-\\u18af\\u1900-\\u1a1f\\u1b00-\\u1b7f\\u1d00-\\u1fff\\u20d0-\\u214f' +
  '\\u2c00-\\u2ddf\\u2f00-\\u2fdf\\u2ff0-\\u2fff\\u3040-\\u319f\\u31c0-\\ua4cf\\ua700-\\ua71f\\ua800-\\ua82f' +
  '\\ua840-\\ua87f\\uac00-\\ud7af\\uf900-\\ufaff';
const address = '\\d{1,3}(?:\\.\\d{1,3}){3}';
const domain = `(?![.-])(?:${address}|\\[${address}\\]|(?:[${letter}0-9-]+\\.)+[${letter}]{2,})`;

/** E-mail addresses, with domains in any of the world's scripts. */
export const emailPattern = `^${local}@${domain}$`;
