import { readdirSync } from 'node:fs';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // What a test leaves behind (a spy, a scrolled page, a stopped clock) must not reach the next file.
    isolate: true,
    // Tests wait for conditions, not for a time. On a busy machine these take longer to come true.
    testTimeout: 30_000,
    expect: { poll: { timeout: 10_000 } },
    // Tests run in a browser, which can't list folders.
    provide: { blockFiles: readdirSync('src/widgets', { recursive: true }).map(String) },
  },
});
