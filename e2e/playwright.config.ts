import { defineConfig } from '@playwright/test';
import { findChromium } from '../scripts/findChromium.mjs';

export default defineConfig({
  testDir: './journeys',
  outputDir: './results',
  fullyParallel: true,
  // Long enough for a busy machine. A passing test doesn't wait for the timeout.
  timeout: 120_000,
  expect: { timeout: 15_000 },
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  use: {
    // If a button is missing, the test fails after this time, and not only after its whole timeout.
    actionTimeout: 15_000,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'en-US',
    timezoneId: 'America/New_York',
    // Traces would make the tests 20 % slower. `--trace on` records them for the tests that you debug.
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
});
