import { rmSync } from 'node:fs';
import { refresh } from './fresh.mjs';

it('builds anew after a build that was not finished, and only then', async () => {
  rmSync('.cache/stamps/spec', { force: true });
  const build = vi.fn(async () => {});
  const refreshWith = (kind: string) => refresh('spec', { from: ['package.json'], to: 'package.json', kind }, build);
  await refreshWith('local');
  build.mockRejectedValueOnce(new Error('interrupted'));
  await expect(refreshWith('deployment')).rejects.toThrow('interrupted');
  await refreshWith('local');
  await refreshWith('local');
  expect(build).toHaveBeenCalledTimes(3);
});
