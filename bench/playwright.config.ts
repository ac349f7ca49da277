import { defineConfig } from '@playwright/test';
import config from '../playwright.config.ts';

export default defineConfig(config, { testDir: '.', reporter: './round-trips.ts', timeout: 120_000 });
