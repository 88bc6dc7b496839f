/** A record of the app's as it travels: its enums are plain texts. */
export type AsJson<T> = T extends string ? `${T}` : T extends object ? { [Name in keyof T]: AsJson<T[Name]> } : T;
