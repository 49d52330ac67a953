import {defineConfig} from '@playwright/test'

export default defineConfig({
  expect: {timeout: 10_000},
  forbidOnly: Boolean(process.env['CI']),
  fullyParallel: true,
  globalSetup: './journeys/set-up.ts',
  outputDir: 'dist/journeys',
  reporter: process.env['PLAYWRIGHT_JSON_OUTPUT_FILE'] ? [['list'], ['json']] : 'list',
  // A machine that also builds and draws can be slow for a moment; a real fault fails twice.
  retries: 1,
  testDir: 'journeys',
  timeout: 60_000,
  use: {
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    launchOptions: {
      args: ['--use-fake-device-for-media-stream'],
      executablePath: process.env['CHROMIUM_PATH'],
    },
    locale: 'en-US',
    screenshot: 'only-on-failure',
    timezoneId: 'UTC',
    // Tracing slows every journey; `--trace on` asks for it.
    trace: 'on-first-retry',
    viewport: {height: 840, width: 412},
  },
})
