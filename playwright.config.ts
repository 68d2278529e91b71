import { defineConfig } from '@playwright/test';

export default defineConfig({
  globalSetup: './e2e/prepare.mjs',
  projects: [
    // The long ones first: nobody waits for them at the end.
    { name: 'browser', testDir: 'e2e', testIgnore: 'phone/**' },
    { name: 'phone', testDir: 'e2e/phone' },
  ],
  outputDir: 'build/journeys',
  fullyParallel: true,
  workers: process.env.CI ? 6 : undefined,
  forbidOnly: Boolean(process.env.CI),
  // What hangs is found out all the same; a busy machine is no fault of the app.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'ar-EG',
    timezoneId: 'Africa/Cairo',
    // One that finds nothing to press says so before the whole journey is over.
    actionTimeout: 60_000,
    // A recording slows every journey down: `--trace on` makes one of those that fail.
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: process.env.TAVRIO_BROWSER },
  },
});
