import { EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { vi } from 'vitest';
import { Loader } from '@services/feedback/loader';
import { Leads } from '@services/records/leads/leads';
import { Writes } from '@services/writes/writes';
import { seedLead } from '../../../backend/seed/leads.ts';
import { findLead } from '../../../backend/store/leads.ts';
import { type Build, Device } from './device';
import { Network } from './network';
import { Person } from './person';
import { Witness } from './witness';
import { type Settings, World } from './world';

const HOUR = 3_600_000;

/** Who shares the leads: the same person on a phone and at a desk, and others. */
const PEOPLE: readonly (readonly [device: string, user: string, build: Build])[] = [
  ['phone', 'P1001', 'field'],
  ['desk', 'P1001', 'field'],
  ['colleague', 'P1019', 'field'],
  ['supervisor', 'P1002', 'field'],
  ['design centre', 'P1015', 'field'],
  ['office', 'P1010', 'admin'],
  ['own office', 'P1001', 'admin'],
];

const STAGES = ['SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN', 'DISPATCH'] as const;

/** Plays one day. Its world has the story, and what went wrong. */
export async function play(settings: Settings): Promise<World> {
  const world = new World(settings);
  const witness = new Witness(world);
  const network = new Network(world, witness);
  world.clock.install();
  network.install();
  vi.spyOn(console, 'warn').mockReturnValue();
  try {
    const leads = seedLeads(world);
    const parent = TestBed.inject(EnvironmentInjector);
    const [first, ...others] = PEOPLE;
    const turn = settings.seed % others.length;
    const people = [first!, ...others.slice(turn), ...others.slice(0, turn)].slice(0, settings.devices);
    const devices = people.map(([name, id, build]) => {
      const user = world.store.users.find(({ USERNAME }) => USERNAME === id)!;
      return new Device(world, name, user, build, parent);
    });
    await end(world, 6 * HOUR, ...devices.map((device) => new Person(device, witness, leads).work()));
    world.isCalm = true;
    await world.clock.pass(HOUR / 4);
    await end(world, HOUR, checkCalm(devices, leads));
    for (const device of devices) device.injector.destroy();
  } finally {
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  }
  for (const fault of network.traffic.faults) world.accuse('fault', 'simulation', fault);
  return world;
}

/** One lead in each of the first two stages, and often one further on. */
function seedLeads({ store, settings }: World): string[] {
  const leads = STAGES.map((CURRENT_STAGE) =>
    seedLead(store, { CURRENT_STAGE, MONEY_COLLECTED_YN: '', ADVANCE_AMOUNT_COLLECTED_YN: '' }),
  );
  if (store.lacks.has('stamps')) for (const lead of [...leads, ...store.history]) delete lead.UPDATION_DATE;
  if (store.lacks.has('history')) store.history = [];
  return leads.filter((_, nth) => nth < 2 || nth === settings.seed % 4).map(({ SITE_ID }) => SITE_ID);
}

/** Lets time pass until all that work has ended. */
async function end(world: World, limit: number, ...works: Promise<void>[]): Promise<void> {
  let open = works.length;
  for (const work of works)
    void work
      .catch((failure: unknown) => world.accuse('broken', 'app', String((failure as Error).stack)))
      .finally(() => open--);
  const latest = world.clock.now + limit;
  while (open && world.clock.now < latest) await world.clock.pass(60_000);
  if (open) world.accuse('endless', 'app', 'somebody waits for good');
}

/** Whether everything has ended, and this person can go on. */
async function checkCalm(devices: readonly Device[], leads: readonly string[]): Promise<void> {
  for (const device of devices) await checkDevice(device, leads);
}

async function checkDevice(device: Device, leads: readonly string[]): Promise<void> {
  const { world } = device;
  if (device.underWay.size)
    world.accuse('endless', 'app', `${device.name}: ${[...device.underWay].join()} has not ended`);
  if (device.get(Loader).loading()) world.accuse('endless', 'app', `${device.name}: the loader is open`);
  for (const siteId of leads)
    await device.as({ tap: 'at last' }, async () => {
      if (device.get(Writes).underWay(siteId))
        world.accuse('endless', 'app', `${device.name}: a turn on ${siteId} is taken for good`);
      const lead = await device.get(Leads).requireLead(siteId, 'DL001');
      const reason = `all is well ${device.name}`;
      const failure = await device
        .get(Leads)
        .setTarget(lead, '2027-01-01', reason, 'TARGET_SLA')
        .then(() => undefined, String);
      if (failure || findLead(world.store, siteId)?.TARGET_SLA_REASON !== reason)
        world.accuse('blocked', 'app', `${device.name} can't write to ${siteId}: ${failure}`);
    });
}
