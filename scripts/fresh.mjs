import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { inTurn } from './turns.mjs';

/** A hash that changes with any file in the given places, which are folders or files. */
function stampOf(places) {
  const hash = createHash('sha1');
  for (const place of places.filter(existsSync)) {
    const inside = statSync(place).isDirectory()
      ? readdirSync(place, { recursive: true }).map(name => resolve(place, name))
      : [place];
    for (const path of inside.sort()) {
      const { size, mtimeMs } = statSync(path);
      hash.update(`${path} ${size} ${mtimeMs}\n`);
    }
  }
  return hash.digest('hex');
}

/** Runs `build` if its result is missing or unfinished, or if anything in `from` has changed since. */
export function refresh(name, { from, to, kind = '' }, build) {
  const mark = resolve('.cache/stamps', name);
  return inTurn(to, async () => {
    const stamp = `${stampOf(from)} ${createHash('sha1').update(kind).digest('hex')}`;
    if (existsSync(to) && existsSync(mark) && readFileSync(mark, 'utf8') === stamp) return;
    rmSync(mark, { force: true });
    await build();
    mkdirSync(dirname(mark), { recursive: true });
    writeFileSync(mark, stamp);
  });
}
