const expected = new Set<unknown>();

/** Preloads icon sheets. Browsers reuse a sheet for icons only if an icon has loaded it, so each gets an invisible one. */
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
