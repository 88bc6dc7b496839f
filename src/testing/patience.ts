import { vi } from 'vitest';

// In milliseconds; the same limit as that of `expect.poll` in vitest.config.ts.
const patience = 10_000;
const { waitFor, waitUntil } = vi;
vi.waitFor = (check, options = patience) => waitFor(check, options);
vi.waitUntil = (check, options = patience) => waitUntil(check, options);
