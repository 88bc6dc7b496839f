import { defineConfig } from 'vitest/config';

// Tests wait for conditions, not for a time. On a busy machine these take longer to come true.
export default defineConfig({ test: { testTimeout: 30_000, expect: { poll: { timeout: 10_000 } } } });
