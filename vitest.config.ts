import { defineConfig } from 'vitest/config';

// Tests that start a back end take a second or two on a busy machine.
export default defineConfig({ test: { testTimeout: 30_000 } });
