import { defineConfig } from '@playwright/test';
import { findChromium } from '../scripts/findChromium.mjs';

export default defineConfig({
  testDir: './journeys',
  outputDir: './results',
  fullyParallel: true,
  // A busy machine takes its time, and nobody waits longer than it does.
  timeout: 120_000,
  expect: { timeout: 15_000 },
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  use: {
    // A button by a wrong name fails now, not when the whole journey's time is up.
    actionTimeout: 15_000,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'en-US',
    timezoneId: 'America/New_York',
    // A trace of every journey costs a fifth of the time: `--trace on` keeps one of those that you look into.
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
});
