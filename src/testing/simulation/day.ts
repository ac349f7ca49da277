import { EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Loader } from '@services/feedback/loader';
import type { Stage } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { Queues } from '@services/writes/queues';
import { vi } from 'vitest';
import { seedLead } from '../../../backend/seed/leads.ts';
import { findLead } from '../../../backend/store/leads.ts';
import { type Build, Device } from './device';
import { Luck } from './luck';
import { Network } from './network';
import { Person } from './person';
import { Witness } from './witness';
import { type Settings, World } from './world';

const HOUR = 3_600_000;

interface Scene {
  stages: readonly Stage[];
  people: readonly (readonly [device: string, user: string, build: Build])[];
}

const DESIGNER = ['phone', 'P1001', 'field'] as const;
const AT_DESK = ['desk', 'P1001', 'field'] as const;
const COLLEAGUE = ['colleague', 'P1019', 'field'] as const;
const SUPERVISOR = ['supervisor', 'P1002', 'field'] as const;
const OFFICE = ['office', 'P1010', 'admin'] as const;

/** What a day can be about: the stages of its leads, and the people who share them. */
const SCENES: readonly Scene[] = [
  {
    stages: ['SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN'],
    people: [
      DESIGNER,
      AT_DESK,
      COLLEAGUE,
      OFFICE,
      ['own office', 'P1001', 'admin'],
      ['design centre', 'P1015', 'field'],
    ],
  },
  {
    stages: ['DISPATCH', 'INSTALLATION', 'ORDER_LOG', 'SITE_CLOSURE'],
    people: [SUPERVISOR, ['at desk', 'P1002', 'field'], DESIGNER, OFFICE, ['own office', 'P1002', 'admin']],
  },
  {
    stages: ['ORDER_LOGGING', 'HO_TECH_CHECK', 'DESIGN'],
    people: [
      ['manager', 'P1011', 'field'],
      ['at desk', 'P1011', 'field'],
      ['design centre', 'P1015', 'field'],
      ['its designer', 'P1016', 'field'],
      ['tech check', 'P1017', 'field'],
      ['its desk', 'P1017', 'field'],
      DESIGNER,
      OFFICE,
    ],
  },
];

/** Plays one day. Gives its world, which holds the story and everything that went wrong. */
export async function play(settings: Settings): Promise<World> {
  const world = new World(settings);
  const witness = new Witness(world);
  const network = new Network(world, witness);
  world.clock.install();
  network.install();
  vi.spyOn(console, 'warn').mockReturnValue();
  try {
    const luck = new Luck(settings.seed, 'scene');
    const { stages, people } = luck.pick(SCENES);
    const leads = stages.map((stage) => seed(world, stage)).slice(luck.below(2));
    const parent = TestBed.inject(EnvironmentInjector);
    const present = luck.shuffled(people).slice(0, settings.devices);
    const devices = present.map(([name, id, build]) => {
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

function seed({ store }: World, CURRENT_STAGE: Stage): string {
  const lead = seedLead(store, { CURRENT_STAGE, MONEY_COLLECTED_YN: '', ADVANCE_AMOUNT_COLLECTED_YN: '' });
  if (store.lacks.has('stamps')) for (const one of [lead, ...store.history]) delete one.UPDATION_DATE;
  if (store.lacks.has('history')) store.history = [];
  return lead.SITE_ID;
}

/** Lets time pass until all these works have ended, or until the limit. */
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

/** Checks that nothing is still under way, and that each person can still write to each lead. */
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
      if (device.get(Queues).end(siteId))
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
