/** A record of the app as it is sent in JSON, with texts in place of enums. */
export type AsJson<T> = T extends string ? `${T}` : T extends object ? { [Name in keyof T]: AsJson<T[Name]> } : T;
