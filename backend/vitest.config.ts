import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: { globals: true, environment: 'node', include: ['{backend,scripts}/**/*.spec.ts'] },
});
