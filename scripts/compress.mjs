import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

const pack = promisify(brotliCompress);

/** Puts a Brotli copy (`.br`) beside every text file of a folder, which servers send in place of the file. */
export async function compress(folder) {
  const texts = readdirSync(folder, { recursive: true }).filter(name => /\.(js|css|html|svg|json|ttf)$/.test(name));
  await Promise.all(
    texts.map(async name => {
      const path = join(folder, name);
      await writeFile(`${path}.br`, await pack(await readFile(path)));
    }),
  );
}
