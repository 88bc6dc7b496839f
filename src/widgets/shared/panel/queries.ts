import { normalizeBindings, type BlockBindings, type BlockOptions } from 'trdx-ostrelos-ui-widget-core';

/**
 * What the bindings of a panel's block read, by binding name: `[(value)]="queries['$main']"`.
 * A binding that names its source keeps it when its text changes.
 */
export function queriesOf(panel: { config: object }): Record<string, string> {
  const bindingOf = (name: string) => {
    const { bindings } = normalizeBindings([name], panel.config as BlockOptions) as { bindings: BlockBindings };
    return bindings[name];
  };
  return new Proxy<Record<string, string>>(
    {},
    {
      get(_, name: string) {
        const { read } = bindingOf(name);
        return typeof read === 'string' ? read : read?.query;
      },
      set(_, name: string, query: string) {
        const binding = bindingOf(name);
        binding.read = typeof binding.read === 'string' || !binding.read ? query : { ...binding.read, query };
        return true;
      },
    },
  );
}
