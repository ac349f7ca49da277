import type { Deed } from '../intent';
import type { Luck } from '../luck';
import { LeadScreen, type Screen, SiteScreen } from '../screens';
import { SITES } from './admin-sites';
import { SITE_WORK } from './admin-work';
import { DESKS } from './desks';
import { DISPATCH } from './dispatch';
import { DOCUMENTS } from './documents';
import { LEADS } from './leads';
import { SALE } from './sale';
import { type Occasion, Situation } from './situation';

const FIELD = [...DOCUMENTS, ...LEADS, ...SALE, ...DISPATCH, ...DESKS];
const ADMIN = [...SITES, ...SITE_WORK];

/** Something that this person may do with the lead as it shows. */
export function deedOn(screen: Screen, luck: Luck): Deed | undefined {
  if (screen instanceof LeadScreen) return choose(FIELD, new Situation(screen, luck));
  return screen instanceof SiteScreen ? choose(ADMIN, new Situation(screen, luck)) : undefined;
}

function choose<Seen extends Screen>(occasions: Occasion<Seen>[], at: Situation<Seen>): Deed | undefined {
  const { CURRENT_STAGE = '', OWNER_GROUP = '' } = at.lead;
  const { DESIGNATION } = at.screen.device.user;
  const possible = occasions.filter(
    ({ stages, owner, by }) =>
      (stages?.includes(CURRENT_STAGE ?? '') ?? true) &&
      (owner ?? OWNER_GROUP) === OWNER_GROUP &&
      (by?.includes(DESIGNATION) ?? true),
  );
  const { deed } = at.luck.pick(possible.flatMap((one) => Array.from({ length: one.often ?? 1 }, () => one)));
  return deed(at);
}
