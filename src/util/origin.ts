/** Whether two addresses lead to the same server. A relative one leads to the page's own. */
export function isSameOrigin(address: string, other: string): boolean {
  const origin = (text: string): string => {
    const { origin, protocol, host } = new URL(text, document.baseURI);
    // All addresses with a scheme of their own, such as the app's on iPhones, have the origin "null".
    return origin === 'null' ? `${protocol}//${host}` : origin;
  };
  return origin(address) === origin(other);
}
