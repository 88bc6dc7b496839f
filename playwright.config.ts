import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/browser.mjs';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.e2e.ts',
  fullyParallel: true,
  timeout: 60_000,
  workers: 4,
  forbidOnly: !!process.env['CI'],
  reporter: [['list'], ['json', { outputFile: 'test-results/journeys.json' }]],
  use: {
    viewport: { width: 375, height: 667 },
    locale: 'en-US',
    launchOptions: { executablePath: findBrowser() },
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
});
