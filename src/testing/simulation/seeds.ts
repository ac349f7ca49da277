import { play } from './day';
import type { Settings, Violation, World } from './world';

/** "17" or "1-100,205" */
export const seedsIn = (ranges: string): number[] =>
  ranges.split(',').flatMap((range) => {
    const [first = 1, last = first] = range.split('-').map(Number);
    return Array.from({ length: last - first + 1 }, (_, nth) => first + nth);
  });

export const settingsOf = (seed: number): Settings => ({
  seed,
  badness: [0.15, 0.3, 0.5][seed % 3]!,
  late: seed % 2 === 1,
  devices: 2 + (seed % 2),
  visits: 8,
  fewValues: seed % 5 < 2,
  lacks: ({ 3: 'stamps', 10: 'history' } as const)[seed % 14],
  without: new Set(),
});

export const nameOf = ({ kind, cause }: Violation) => `${kind}: ${cause}`;

/** Leaves out whatever a violation doesn't need. */
export async function shorten(settings: Settings, violation: string): Promise<World> {
  let best = await play(settings);
  for (let size = 8; size >= 1;) {
    let shorter: World | undefined;
    const events = [...best.events];
    for (let from = 0; from < events.length && !shorter; from += size) {
      const without = new Set([...best.settings.without, ...events.slice(from, from + size)]);
      const world = await play({ ...settings, without });
      const isShorter = world.events.size < best.events.size;
      if (isShorter && world.violations.some((one) => nameOf(one) === violation)) shorter = world;
    }
    if (shorter) best = shorter;
    else size = Math.floor(size / 2);
  }
  return best;
}
