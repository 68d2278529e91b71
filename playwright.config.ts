import { defineConfig } from '@playwright/test';

export default defineConfig({
  globalSetup: './e2e/prepare.mjs',
  projects: [
    // The browser tests take longest, so they start first.
    { name: 'browser', testDir: 'e2e', testIgnore: 'phone/**' },
    { name: 'phone', testDir: 'e2e/phone' },
  ],
  outputDir: 'build/endToEnd',
  fullyParallel: true,
  workers: process.env.CI ? 6 : undefined,
  forbidOnly: Boolean(process.env.CI),
  // A busy machine needs this long. A test that hangs still fails.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'ar-EG',
    timezoneId: 'Africa/Cairo',
    // If there is nothing to press, the test fails before its whole time is over.
    actionTimeout: 60_000,
    // Traces slow every test down. `--trace on` records them when you look into a failure.
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: process.env.TAVRIO_BROWSER },
  },
});
