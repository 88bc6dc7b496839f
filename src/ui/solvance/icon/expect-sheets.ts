const expected = new Set<unknown>();

/** Has the browser fetch icon sheets that are soon to be drawn from. It keeps them for icons only, so each gets one that nobody sees. */
export function expectIconSheets(names: unknown[]): void {
  for (const name of names) {
    if (expected.has(name)) continue;
    expected.add(name);
    const unseen = document.createElementNS('http://www.w3.org/2000/svg', 'svg');
    const icon = document.createElementNS(unseen.namespaceURI, 'use');
    icon.setAttribute('href', `${sheetAddress(`${name}`)}#unseen`);
    unseen.style.display = 'none';
    unseen.append(icon);
    document.body.append(unseen);
  }
}

export function sheetAddress(name: string): string {
  return `/solvance-assets/icons/${name}_icons.svg`;
}
