/** Bundles always come from the app's own package, whatever host the back end names. */
export function bundleAddress(url: string): string {
  return `${url.replace(/^.*\/widget\//is, '/assets/widgets/')}.umd.js`;
}
