import { defineConfig } from 'vitest/config';
import { angular } from './scripts/angular-tests.ts';

const sourcesIn = (folder: string) => `${import.meta.dirname}/src/${folder}/`;

// Dates go wrong in different ways west and east of Greenwich, so the tests run on both sides.
const ZONES = { east: 'Asia/Kolkata', west: 'America/Los_Angeles' };

export default defineConfig({
  plugins: [angular()],
  oxc: { decorator: { legacy: true } },
  resolve: { alias: { '@services/': sourcesIn('services'), '@components/': sourcesIn('components') } },
  test: {
    include: ['src/**/*.spec.ts'],
    environment: 'jsdom',
    setupFiles: 'scripts/test-bed.ts',
    isolate: false,
    // Tests that start a back end take a second or two on a busy machine.
    testTimeout: 30_000,
    projects: Object.entries(ZONES).map(([name, TZ]) => ({ extends: true, test: { name, env: { TZ } } })),
  },
});
