import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { inTurn } from './turns.mjs';

it('waits for a command that is at the same work, also if that is killed', async () => {
  const endless = `import('./scripts/turns.mjs').then(({ inTurn }) => inTurn('spec', () => new Promise(() => console.log('begun'))))`;
  const other = spawn(process.execPath, ['-e', endless]);
  await once(other.stdout, 'data');
  const work = vi.fn(async () => {});
  const done = inTurn('spec', work);
  await new Promise(later => setTimeout(later, 500));
  expect(work).not.toHaveBeenCalled();
  other.kill('SIGKILL');
  await done;
  expect(work).toHaveBeenCalledOnce();
});
