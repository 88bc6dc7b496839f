/** Whether two addresses lead to the same server. A relative one leads to the page's own. */
export function isSameOrigin(address: string, other: string): boolean {
  const origin = (text: string): string => new URL(text, document.baseURI).origin;
  return origin(address) === origin(other);
}
