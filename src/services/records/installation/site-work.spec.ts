import { expect, it } from 'vitest';
import {
  canFill,
  isPhaseOneDone,
  lastOpenPosition,
  setSiteWorkDetails,
  type SiteWorkItem,
} from './site-work';

const master: SiteWorkItem[] = ['Check', 'Base', 'Wall', 'Appliance Installation', 'Clean'].map(
  (WORK_DONE, index) => ({
    WORK_DONE,
    POSITION_OF_WORK: index + 1,
  }),
);
const workWith = (...names: string[]) =>
  setSiteWorkDetails(master, [
    { WORK_DONE: 'check', POSITION_OF_WORK: 1 },
    ...master.filter((item) => names.includes(item.WORK_DONE)),
  ]);

it.each([
  [[], 'Civil', false],
  [['Check'], 'Civil', true],
  [['Check'], undefined, true],
  [['Check'], 'MODULAR', false],
  [['Base'], 'Modular', false],
  [['Check', 'Base'], 'Display Shutter', true],
])('with %j done, a project of type %s may leave phase 1: %s', (done, type, may) => {
  expect(isPhaseOneDone(workWith(...done), type)).toBe(may);
});

it('lets only the any-time work stay pending', () => {
  expect(workWith('Check', 'Base', 'Wall').workDetailsPendingFlag).toBe(true);
  expect(workWith('Check', 'Base', 'Wall', 'Clean').workDetailsPendingFlag).toBe(false);
});

it.each([
  ['INSTALLATION_PHASE_1', 'Civil', 2],
  ['INSTALLATION_PHASE_1', 'Wardrobe', 1],
  ['', 'Wardrobe', Infinity],
])('in phase "%s" a project of type %s is open up to position %d', (phase, type, last) => {
  expect(lastOpenPosition(phase, type)).toBe(last);
});

const fillable = (pending: SiteWorkItem[], ...dated: string[]) =>
  pending
    .filter((item) => canFill(item, pending, (other) => dated.includes(other.WORK_DONE)))
    .map((item) => item.WORK_DONE);

it('opens the item after a dated one, but none beyond an item that is done already', () => {
  const { pending } = workWith('Check', 'Appliance Installation');
  expect(fillable(pending)).toEqual(['Base']);
  expect(fillable(pending, 'Base', 'Wall')).toEqual(['Base', 'Wall']);
});

it('lets no item wait for any-time work', () => {
  const { pending } = workWith('Check', 'Base');
  expect(fillable(pending)).toEqual(['Wall', 'Appliance Installation']);
  expect(fillable(pending, 'Wall')).toEqual(['Wall', 'Appliance Installation', 'Clean']);
  expect(fillable(workWith('Check', 'Base', 'Wall').pending)).toEqual(['Appliance Installation', 'Clean']);
});
