import { createHash, randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { readdirSync, rm } from 'node:fs';
import { connect, createServer } from 'node:net';
import { join, resolve } from 'node:path';
import { setTimeout } from 'node:timers/promises';

// Not `tmpdir()`: two terminals may name different ones, and a socket takes no address of more than about 100 characters.
const folder = '/tmp';

/** Does a piece of work on a file or folder once no other is under way, in any process. */
export async function inTurn(path, work) {
  const end = await takeTurn(path);
  try {
    return await work();
  } finally {
    end();
  }
}

/**
 * Waits for a turn, and gives the function that ends it. Whoever wants to begin listens on a socket of its own, and steps back if another
 * one answers. Unlike a lock file, a socket falls silent with its process, however that ends.
 */
export async function takeTurn(path) {
  const start = `turn-${createHash('sha1').update(resolve(path)).digest('hex').slice(0, 12)}-`;
  const server = createServer(caller => caller.destroy());
  for (let tries = 1; ; tries++) {
    const own = start + randomUUID().slice(0, 8);
    await once(server.listen(join(folder, own)), 'listening');
    const others = readdirSync(folder).filter(name => name.startsWith(start) && name !== own);
    const answers = await Promise.all(others.map(name => isAlive(join(folder, name))));
    if (!answers.includes(true)) return () => server.close();
    server.close();
    if (tries === 5) console.log(`Waiting for another run, which is writing ${path} …`);
    // For a random time, or two that have stepped back for each other would do so again.
    await setTimeout(100 + 200 * Math.random());
  }
}

function isAlive(address) {
  return new Promise(answer => {
    const call = connect(address, () => {
      call.destroy();
      answer(true);
    });
    call.on('error', () => rm(address, () => answer(false)));
  });
}
