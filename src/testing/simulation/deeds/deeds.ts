import type { Deed } from '../intent';
import type { Luck } from '../luck';
import { LeadScreen, type Screen, SiteScreen } from '../screens';
import { SITE_RECORDS } from './admin-records';
import { SITES } from './admin-sites';
import { SITE_WORK } from './admin-work';
import { DESKS } from './desks';
import { DISPATCH } from './dispatch';
import { DOCUMENTS } from './documents';
import { INSTALLATION } from './installation';
import { LEAD_CAPTURE } from './lead-capture';
import { LEADS } from './leads';
import { MISC_ORDERS } from './misc-orders';
import { SALE } from './sale';
import { type Occasion, Situation } from './situation';

const FIELD = [
  ...DOCUMENTS,
  ...LEADS,
  ...LEAD_CAPTURE,
  ...SALE,
  ...DISPATCH,
  ...INSTALLATION,
  ...MISC_ORDERS,
  ...DESKS,
];
const ADMIN = [...SITES, ...SITE_WORK, ...SITE_RECORDS];

/** Picks something that this person may do with the lead on the screen. `values` decides on the entries. */
export function deedOn(screen: Screen, luck: Luck, values: Luck): Deed | undefined {
  if (screen instanceof LeadScreen) return choose(FIELD, new Situation(screen, values), luck);
  return screen instanceof SiteScreen ? choose(ADMIN, new Situation(screen, values), luck) : undefined;
}

function choose<Seen extends Screen>(
  occasions: Occasion<Seen>[],
  at: Situation<Seen>,
  luck: Luck,
): Deed | undefined {
  const { CURRENT_STAGE = '', OWNER_GROUP = '' } = at.lead;
  const { DESIGNATION } = at.screen.device.user;
  const possible = occasions.filter(
    ({ stages, owner, by }) =>
      (stages?.includes(CURRENT_STAGE ?? '') ?? true) &&
      (owner ?? OWNER_GROUP) === OWNER_GROUP &&
      (by?.includes(DESIGNATION) ?? true),
  );
  // Anybody can write a note at any time, but mostly people are here for their own work.
  const ownWork = possible.filter(({ stages, by }) => stages ?? by);
  const chosen = ownWork.length && luck.isLikely(0.7) ? ownWork : possible;
  const { deed } = luck.pick(chosen.flatMap((one) => Array.from({ length: one.often ?? 1 }, () => one)));
  return deed(at);
}
