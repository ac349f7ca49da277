// Some devices share leads on a bad network. Then what is stored is compared with what people were told.
// `npm run simulate` plays more days than these, and tells their stories.
import { writeFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { play } from './day';
import { nameOf, seedsIn, settingsOf, shorten } from './seeds';

const { SEEDS = '1-300', STORY, SHORTEST, REPORT } = process.env;

/** The results of this process. `scripts/simulate.ts` adds up those of several processes. */
const report = { wanted: 0, stored: 0, found: {} as Record<string, number[]>, stories: [] as string[] };

// This runs in one time zone only, since the days are the same in all.
it.runIf(new Date().getTimezoneOffset() < 0)(
  'loses, doubles and undoes nothing',
  { timeout: 3_600_000 },
  async () => {
    for (const seed of seedsIn(SEEDS)) {
      const world = await play(settingsOf(seed));
      report.wanted += world.intents.length;
      report.stored += world.stored;
      if (STORY) report.stories.push(`Seed ${seed}`, ...world.story);
      for (const name of new Set(world.violations.map(nameOf))) {
        (report.found[name] ??= []).push(seed);
        if (SHORTEST && name.endsWith('app'))
          report.stories.push(`Seed ${seed}, ${name}`, ...(await shorten(settingsOf(seed), name)).story);
      }
    }
    if (REPORT) writeFileSync(REPORT, JSON.stringify(report));
    expect(Object.entries(report.found).filter(([name]) => /: (app|simulation)$/.test(name))).toEqual([]);
  },
);
