/** Names of custom properties ("--primary") with their values. */
export type TokenValues = Record<string, string>;

/** The order of the entries is the order in which the widget configurators offer them. */
export interface SolvanceTheme {
  theme: string;
  colorProps: TokenValues;
  typographyProps: TokenValues;
  sizingProps: TokenValues;
}
