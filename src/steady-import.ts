// Browsers may remember for the life of a page that a script could not be fetched, and then fail each `import()` of it, or of what needs
// it. So each script is first fetched as a text, with all that it imports, and again after each failure. Only then it is imported, from
// the browser's cache.

// Taken before Zone.js replaces them: no screen changes when a script has come.
const { fetch, setTimeout, setInterval } = window;

/** Milliseconds without any data after which a script counts as lost. */
const patience = 10_000;
const pause = 1000;

/** What each script imports. It is known once the script is in the browser's cache; those of the page itself have all that they need. */
const imports = new Map(Array.from(document.scripts, ({ src }) => [src, Promise.resolve<string[]>([])]));

/** When data last came for any script: on a slow network, one may have to wait longer than `patience` for its turn. */
let lastData = 0;

/** Does what `import()` does, but outlasts some seconds without a network. The build puts it in the place of each `import()`. */
export async function steadyImport(path: string): Promise<unknown> {
  const address = new URL(path, import.meta.url).href;
  // Phones have all scripts on board.
  const { Capacitor: phone } = window as { Capacitor?: { isNativePlatform?(): boolean } };
  const load = (): Promise<unknown> => import(/* @vite-ignore */ address);
  if (phone?.isNativePlatform?.()) return load();
  await fetchAll(address);
  return load().catch(async () => {
    // The browser has not kept the script, and the network went in between. Newer browsers can import it all the same.
    imports.delete(address);
    await fetchAll(address);
    return load();
  });
}
Object.assign(window, { steadyImport });

/** Fetches a script with all that it needs. Scripts may import one another in a circle. */
async function fetchAll(address: string, found = new Set<string>()): Promise<void> {
  if (found.has(address)) return;
  found.add(address);
  if (!imports.has(address)) imports.set(address, fetchOne(address));
  const needed = await imports.get(address)!;
  await Promise.all(needed.map(other => fetchAll(other, found)));
}

async function fetchOne(address: string): Promise<string[]> {
  const begun = Date.now();
  const isLost = (): boolean => Date.now() - Math.max(begun, lastData) > patience;
  do {
    const control = new AbortController();
    const watch = setInterval(() => isLost() && control.abort(), pause);
    try {
      const answer = await fetch(address, { signal: control.signal });
      // Instead of a script, a network that wants a sign-in of its own sends its page.
      const isPage = answer.headers.get('content-type')?.includes('html');
      if (answer.ok && !isPage) return importsOf(await read(answer), address);
      // A new version has replaced it.
      if (answer.status === 404) break;
    } catch {
      // There is no network.
    } finally {
      clearInterval(watch);
    }
    await new Promise(later => setTimeout(later, pause));
  } while (!isLost());
  imports.delete(address);
  throw new TypeError(`Failed to fetch ${address}`);
}

async function read({ body }: Response): Promise<string> {
  const reader = body!.getReader();
  const decoder = new TextDecoder();
  let text = '';
  for (;;) {
    const { done, value } = await reader.read();
    if (done) return text;
    lastData = Date.now();
    text += decoder.decode(value, { stream: true });
  }
}

/** The addresses in a script's `import … from "./other.js"`, as the build writes it. */
function importsOf(text: string, address: string): string[] {
  return Array.from(text.matchAll(/\b(?:im|ex)port\b[^"()]*"(\.\/[^"]+)"/g), ([, path]) => new URL(path, address).href);
}
