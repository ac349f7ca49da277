import { seedUsers } from '../../../backend/seed/users.ts';
import { Store } from '../../../backend/store/store.ts';
import { Clock } from './clock';
import type { Intent } from './intent';
import { scope } from './scope';

export interface Settings {
  seed: number;
  /** How much goes wrong, from 0 to 1. */
  badness: number;
  /** Whether a request may be stored after the app has given it up. */
  late: boolean;
  devices: number;
  /** How often each person opens a lead. */
  visits: number;
  /** People pick from a few values, so that two of them may want the same. */
  fewValues: boolean;
  /** What the service doesn't keep. */
  lacks?: 'stamps' | 'history';
  /** Faults and visits that are left out, to find the shortest sequence. */
  without: ReadonlySet<string>;
}

export const NOBODY_CAN_HELP = {
  late: 'it came after it was given up',
  together: 'two devices in the same seconds',
  slow: 'all that it rests on was slow to come, twice',
} as const;

export interface Violation {
  kind: string;
  /** "app", or why no client can help it. */
  cause: string;
  text: string;
}

/** Everything outside the devices: the time, what the services know, and the story of what happens. */
export class World {
  readonly clock = new Clock();
  readonly store = new Store('http://localhost:3000');
  readonly intents: Intent[] = [];
  readonly violations: Violation[] = [];
  readonly story: string[] = [];
  /** How many writes the service took. */
  stored = 0;
  /** The faults and visits that took place, for the search of the shortest sequence. */
  readonly events = new Set<string>();
  /** Whether the bad part of the day is over, so that nothing goes wrong any more. */
  isCalm = false;

  constructor(readonly settings: Settings) {
    this.store.users = seedUsers();
    if (settings.lacks) this.store.lacks.add(settings.lacks);
  }

  /** Whether an event takes place. It doesn't if this run leaves it out. */
  happens(event: string): boolean {
    if (this.isCalm || this.settings.without.has(event)) return false;
    this.events.add(event);
    return true;
  }

  say(text: string): void {
    const { device = '-', intent } = scope.getStore() ?? {};
    const time = new Date(this.clock.now).toISOString().slice(11, 21);
    this.story.push(`${time} ${device} ${intent ? `#${intent.no} ` : ''}${text}`);
  }

  accuse(kind: string, cause: string, text: string): void {
    this.violations.push({ kind, cause, text });
    this.say(`!!! ${kind} (${cause}): ${text}`);
  }
}
