import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    globals: true,
    environment: 'node',
    include: ['{backend,scripts}/**/*.spec.ts'],
    // The full check builds the app at the same time.
    testTimeout: 30_000,
  },
});
