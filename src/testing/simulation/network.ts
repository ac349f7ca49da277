import { vi } from 'vitest';
import { createApi } from '../../../backend/api.ts';
import { Traffic } from '../../../backend/traffic.ts';
import { storedPaths } from '../stored-paths';
import { Luck } from './luck';
import { scope } from './scope';
import { FRESH, type Witness } from './witness';
import type { World } from './world';

/** How many reads of a tap were slow, and when the last of them ended. */
interface Reads {
  slow: number;
  until: number;
}

interface Reply {
  status: number;
  text: string;
}

const STORING = Object.values(storedPaths(''))
  .flat()
  .map((path) => path.split('/').pop());

/** Whether a request stores something. Some paths also read, with another method. */
const stores = (method: string | undefined, name: string | undefined) =>
  method !== 'GET' && STORING.includes(name) && `${method} ${name}` !== 'PUT image_uploaded';

const json = (status: number, body: object): Reply => ({ status, text: JSON.stringify(body) });

/** A request on its way to the service and back. */
class Trip {
  /** Whether the app has got an answer, or has given the request up. */
  private hasEnded = false;

  constructor(
    private readonly world: World,
    readonly luck: Luck,
    private readonly serve: (isLate: boolean) => Promise<Reply>,
    private readonly ended: { resolve: (reply: unknown) => void; reject: (failure: Error) => void },
  ) {}

  /** Waits for a fraction of a second, or for `times` as long. */
  soon(times = 1): Promise<void> {
    return this.sleep((50 + this.luck.next() * 600) * times);
  }

  sleep(time: number): Promise<void> {
    return this.world.clock.sleep(time);
  }

  reach(): Promise<Reply> {
    return this.world.clock.during(() => this.serve(this.hasEnded));
  }

  answer({ status, text }: Reply): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    this.ended.resolve({ status, ok: status < 300, statusText: '', text: () => Promise.resolve(text) });
  }

  lose(): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    this.ended.reject(new TypeError('Failed to fetch'));
  }
}

type Fate = (trip: Trip) => Promise<void>;

const wellServed: Fate = async (trip) => {
  await trip.soon();
  const reply = await trip.reach();
  await trip.soon();
  trip.answer(reply);
};

const turnedDown =
  (status: number, USER_DATA: string): Fate =>
  async (trip) => {
    await trip.soon();
    trip.answer(json(status, { SUCCESS: '0', USER_DATA }));
  };

const aPageInPlaceOfAReply: Fate = async (trip) => {
  await trip.soon();
  if (trip.luck.isLikely(0.5)) await trip.reach();
  await trip.soon();
  trip.answer({ status: trip.luck.pick([200, 500, 502, 504]), text: '<!doctype html><h1>Bad Gateway</h1>' });
};

/** What can happen to a request on a bad day, with the share of each. */
const FATES: readonly [share: number, name: string, fate: Fate][] = [
  [10, 'refused', turnedDown(200, 'The site is locked')],
  [10, 'answered with a failure', turnedDown(500, 'Out of order')],
  [15, 'answered with a page', aPageInPlaceOfAReply],
  [
    10,
    'lost on the way',
    async (trip) => {
      await trip.soon(5);
      trip.lose();
    },
  ],
  [
    20,
    'stored, and its reply lost',
    async (trip) => {
      await trip.soon();
      await trip.reach();
      await trip.soon(5);
      trip.lose();
    },
  ],
  [
    10,
    'slow',
    async (trip) => {
      await trip.sleep(trip.luck.next() * 50_000);
      await wellServed(trip);
    },
  ],
  [
    10,
    'stored, and answered slowly',
    async (trip) => {
      await trip.soon();
      const reply = await trip.reach();
      await trip.sleep(trip.luck.next() * 55_000);
      trip.answer(reply);
    },
  ],
  [4, 'left hanging', () => Promise.resolve()],
  [
    4,
    'stored, and left hanging',
    async (trip) => {
      await trip.soon();
      await trip.reach();
    },
  ],
];

const LATE_FATES: typeof FATES = [
  [
    4,
    'given up by the gateway, and stored later',
    async (trip) => {
      await trip.sleep(3000);
      trip.answer({ status: 504, text: '' });
      await trip.sleep(500 + trip.luck.next() * 40_000);
      await trip.reach();
    },
  ],
  [
    3,
    'stored after its time-out',
    async (trip) => {
      await trip.sleep(60_000 + trip.luck.next() * 40_000);
      await trip.reach();
    },
  ],
];

/** The network between the app and the services, where requests and replies can get lost. */
export class Network {
  readonly traffic = new Traffic();
  private readonly api;
  private readonly calls = new Map<string, number>();
  private readonly reads = new Map<string, Reads>();

  constructor(
    private readonly world: World,
    private readonly witness: Witness,
  ) {
    this.api = createApi(world.store, this.traffic);
  }

  install(): void {
    vi.stubGlobal('fetch', (url: string, request: RequestInit) => this.fetch(url, request));
    vi.spyOn(navigator, 'onLine', 'get').mockImplementation(() => !scope.getStore()?.isOffline());
  }

  /** The fate of a request depends only on who sends it, and for which tap. */
  private fetch(url: string, request: RequestInit): Promise<unknown> {
    const from = scope.getStore();
    if (!from) throw new Error(`Nobody sends ${url}`);
    const name = url.split('/').pop()?.split('?')[0];
    const operation = `${request.method} ${name}`;
    const isStoring = stores(request.method, name);
    const event = this.eventOf(`${from.device} ${from.tap ?? 'reads'} ${operation}`);
    const luck = new Luck(this.world.settings.seed, event);
    const sentAt = this.world.clock.now;

    const reads = this.readsOf(from.tap);
    const isSlow = reads.slow > 1;
    const serve = async (isLate: boolean) => {
      const reach = async () => {
        const { method, headers, body } = request;
        const response = await this.api.request(url, { method, headers, body });
        return { status: response.status, text: await response.text() };
      };
      return isStoring ? this.witness.during(reach, { operation, sentAt, isLate, isSlow }) : reach();
    };
    return new Promise((resolve, reject) => {
      const answered = (reply: unknown) => {
        if (!isStoring) this.note(reads, sentAt);
        resolve(reply);
      };
      const trip = new Trip(this.world, luck, serve, { resolve: answered, reject });
      request.signal?.addEventListener('abort', () => trip.lose());
      if (from.isOffline() && !this.world.isCalm) void trip.sleep(1).then(() => trip.lose());
      else void this.fateOf(event, isStoring, luck)(trip);
    });
  }

  private readsOf(tap = ''): Reads {
    const reads = this.reads.get(tap) ?? { slow: 0, until: 0 };
    this.reads.set(tap, reads);
    return reads;
  }

  /** Counts a slow read. Of several reads at the same time, only one counts. */
  private note(reads: Reads, sentAt: number): void {
    const { now } = this.world.clock;
    if (now - sentAt <= FRESH || sentAt < reads.until) return;
    reads.slow++;
    reads.until = now;
  }

  private eventOf(call: string): string {
    const nth = (this.calls.get(call) ?? 0) + 1;
    this.calls.set(call, nth);
    return `${call} ${nth}`;
  }

  private fateOf(event: string, isStoring: boolean, luck: Luck): Fate {
    const { badness, late } = this.world.settings;
    if (!luck.isLikely(isStoring ? badness : badness / 2) || !this.world.happens(event)) return wellServed;
    const fates = late ? [...FATES, ...LATE_FATES] : FATES;
    const all = fates.flatMap((fate) => Array.from({ length: fate[0] }, () => fate));
    const [, name, fate] = luck.pick(all);
    if (scope.getStore()?.tap) this.world.say(`${event} will be ${name}`);
    return fate;
  }
}
