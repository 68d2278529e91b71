import { defineConfig } from '@playwright/test';

export default defineConfig({
  projects: [
    // Many phones in few processes: what fails there tells enough without a recording.
    { name: 'phone', testDir: 'e2e/phone', use: { trace: 'off' } },
    { name: 'browser', testDir: 'e2e', testIgnore: 'phone/**' },
  ],
  outputDir: 'build/journeys',
  fullyParallel: true,
  workers: process.env.CI ? 6 : undefined,
  forbidOnly: Boolean(process.env.CI),
  timeout: 45_000,
  expect: { timeout: 10_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'ar-EG',
    timezoneId: 'Africa/Cairo',
    trace: 'retain-on-failure',
    launchOptions: { executablePath: process.env.TAVRIO_BROWSER ?? '/usr/bin/chromium' },
  },
});
