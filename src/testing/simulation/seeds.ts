import { play } from './day';
import { Luck } from './luck';
import type { Settings, Violation, World } from './world';

/** The seeds that a text such as "17" or "1-100,205" names. */
export const seedsIn = (ranges: string): number[] =>
  ranges.split(',').flatMap((range) => {
    const [first = 1, last = first] = range.split('-').map(Number);
    return Array.from({ length: last - first + 1 }, (_, nth) => first + nth);
  });

export function settingsOf(seed: number): Settings {
  const luck = new Luck(seed, 'settings');
  return {
    seed,
    badness: luck.pick([0.15, 0.3, 0.5]),
    late: luck.isLikely(0.5),
    devices: luck.pick([2, 3]),
    visits: 8,
    fewValues: luck.isLikely(0.4),
    lacks: ({ 3: 'stamps', 10: 'history' } as const)[seed % 14],
    without: new Set(),
  };
}

export const nameOf = ({ kind, cause }: Violation) => `${kind}: ${cause}`;

/** Plays a day again and again, and leaves out all events that this violation doesn't need. */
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
