import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

const pack = promisify(brotliCompress);
// One step below the best, which takes three times as long for a hundredth less.
const params = { [constants.BROTLI_PARAM_QUALITY]: 10 };

/** Puts a packed copy beside every text file of a folder, for servers to send in its place. */
export async function compress(folder) {
  const texts = readdirSync(folder, { recursive: true }).filter(name => /\.(js|css|html|svg|json|ttf)$/.test(name));
  await Promise.all(
    texts.map(async name => {
      const path = join(folder, name);
      await writeFile(`${path}.br`, await pack(await readFile(path), { params }));
    }),
  );
}
