/** Whether two addresses lead to the same server. A relative one leads to the page's own. */
export function isSameOrigin(address: string, other: string): boolean {
  const origin = (text: string): string => {
    const { origin, protocol, host } = new URL(text, document.baseURI);
    // The app itself has such an address on iPhones, and "null" would stand for any other of the kind as well.
    return origin === 'null' ? `${protocol}//${host}` : origin;
  };
  return origin(address) === origin(other);
}
