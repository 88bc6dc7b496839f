// The module loader of widget bundles, in a file that only they need.
import 'systemjs/dist/system.min.js';
import 'systemjs/dist/extras/named-register.min.js';
import { environment } from '~/environments';
import { isSameOrigin } from '~/util';

type Registration = [dependencies: string[], declare: (give: (exports: object) => void) => object];

/** The module loader, with operations that its published types leave out. */
export const loader = System as typeof System & {
  prepareImport(readScripts: boolean): Promise<void>;
  instantiate(address: string, ...rest: unknown[]): Registration | Promise<Registration>;
  onload(error: unknown, address: string): void;
};

/** A live module, or a way to get it that waits until a bundle asks. */
export type SharedModule = object | (() => Promise<object>);

const trusted = [document.baseURI, environment.API, ...environment.widgetOrigins.split(' ').filter(Boolean)];
const later = new Map<string, () => Promise<object>>();

/** Makes a live module available at an address. One that is taken keeps its module. */
export function share(address: string, module: SharedModule): void {
  if (loader.has(address) || later.has(address)) return;
  if (typeof module === 'function') later.set(address, module as () => Promise<object>);
  else loader.set(address, module);
}

// Forgets a module that failed to load, since the loader would otherwise repeat the same error for ever.
loader.onload = (error, address) => void (error && loader.delete(address));

const instantiate = loader.instantiate;
loader.instantiate = async (address, ...rest) => {
  const load = later.get(address);
  if (load) {
    const module = await load();
    return [[], give => (give(module), {})];
  }
  if (!trusted.some(origin => isSameOrigin(address, origin))) throw new Error(`No widgets are taken from ${address}`);
  const bundle = await instantiate.call(loader, address, ...rest);
  await Promise.all(bundle[0].map(key => fetchShared(loader.resolve(key, address))));
  return bundle;
};

/** Registers a whole module before a bundle asks for it, since the loader would copy its thousands of exports one by one. */
async function fetchShared(address: string): Promise<void> {
  const module = await later.get(address)?.();
  if (module && !loader.has(address)) loader.set(address, Object.create(module, { [Symbol.toStringTag]: { value: 'Module' } }));
}
