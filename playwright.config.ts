import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/browser.mjs';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.e2e.ts',
  fullyParallel: true,
  // Journeys wait for conditions, not for a time. On a busy machine these take longer to come true.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  workers: '75%',
  forbidOnly: !!process.env['CI'],
  reporter: [['list'], ['json', { outputFile: 'test-results/journeys.json' }]],
  use: {
    actionTimeout: 60_000,
    viewport: { width: 375, height: 667 },
    locale: 'en-US',
    launchOptions: { executablePath: findBrowser() },
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
  },
});
