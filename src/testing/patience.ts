import { vi } from 'vitest';

// As with `expect.poll`, whose limit stands in vitest.config.ts.
const patience = 10_000;
const { waitFor, waitUntil } = vi;
vi.waitFor = (check, options = patience) => waitFor(check, options);
vi.waitUntil = (check, options = patience) => waitUntil(check, options);
