/** Provided by a host whose page already holds the icon sprite, under ids of its own. */
export class KvrIconConfig {
  iconEmbeddedSvg = false;
  iconIdPrefix = '';
}
