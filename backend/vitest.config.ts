import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    globals: true,
    environment: 'node',
    include: ['{backend,scripts}/**/*.spec.ts'],
    // Long, since `npm test` builds the app at the same time.
    testTimeout: 30_000,
  },
});
