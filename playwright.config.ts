import { defineConfig } from '@playwright/test';

const takingPictures = Boolean(process.env.PICTURES);

export default defineConfig({
  testDir: './e2e',
  testMatch: takingPictures ? '**/*.pictures.ts' : '**/*.spec.ts',
  outputDir: './test-results',
  globalSetup: './e2e/prepare.ts',
  fullyParallel: true,
  workers: process.env.CI ? 4 : 6,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [['list']],
});
