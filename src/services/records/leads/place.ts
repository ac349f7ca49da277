import { isAlike, text } from '../../requests/reader';
import { HOLDERS } from '../../session/designations';
import { textOf } from '../../values/held';
import { SAVED_BEFORE } from '../../writes/only-one';
import type { LeadInfo, Stage } from './lead';
import { isLost } from './lead-changes';
import { stageBadge, stageName } from './stage-names';

/** Where a lead is, and who has it. A list's row can lack a member. Then the member isn't compared. */
export interface Place {
  AGENT_CODE?: string | null;
  CURRENT_STAGE?: string | null;
  INSTALLATION_PHASE?: string | null;
  OWNER?: string | null;
  OWNER_GROUP?: string | null;
  STATUS?: string | null;
  LAST_UPDATE_ACTIVITY?: string | null;
  LAST_UPDATED_BY?: string | null;
}

/**
 * What must still be as the user saw it, or the write is turned down. Other changes are merged, or don't matter. In
 * any case, the lead must not have been lost or closed meanwhile.
 */
export type RestsOn = readonly ('stage' | 'phase' | 'holder')[];

/** For a step on the lead, which sends all three back: from an old copy, it would undo a colleague's move. */
export const WHOLE_PLACE: RestsOn = ['stage', 'phase', 'holder'];

/**
 * For what is right wherever the lead is by now: a record beside it, and the step that must follow such a record. The
 * lead is read anew for it, since a step made from an older copy would take it back to its old stage.
 */
export const ANY_PLACE: RestsOn = [];

/** For opening the planner and saving a design. The misc-order desk's rows have no phase to compare. */
export const DRAWING_PLACE: RestsOn = ['stage', 'holder'];

const isClosed = ({ CURRENT_STAGE }: Place) => ['CLOSED', 'CLOSED_SERVICE'].includes(CURRENT_STAGE ?? '');

/**
 * The phase of an installation, or else the stage. Some lists give the two phases as stages, and the first
 * phase can be empty.
 */
function phaseOf({ CURRENT_STAGE, INSTALLATION_PHASE }: Place): string {
  if (CURRENT_STAGE !== 'INSTALLATION') return textOf(CURRENT_STAGE);
  return textOf(INSTALLATION_PHASE) || 'INSTALLATION_PHASE_1';
}

const stageOf = (place: Place) => phaseOf(place).replace(/_PHASE_\d$/, '');

/**
 * The group that has a lead. RM users count as designers here, since every step from the dispatch on writes
 * "DESIGNER", also on their leads.
 */
const teamOf = ({ OWNER_GROUP }: Place) => (OWNER_GROUP === 'RM' ? 'DESIGNER' : OWNER_GROUP);

const isOther = (one: Place['OWNER'], other: Place['OWNER']) =>
  one !== undefined && !isAlike(text, one, other);

/**
 * Whether somebody else has the lead now. Within a group, that counts only if the user or the lead's dealer
 * had it before. So a desk's manager can go on, whoever of the desk has the lead.
 */
const hasOtherHolder = (seen: Place, now: Place, userId: string) =>
  isOther(teamOf(seen), teamOf(now)) ||
  (isOther(seen.OWNER, now.OWNER) && [userId, seen.AGENT_CODE].includes(seen.OWNER));

/**
 * Whether a dealer has the lead. One without an owner counts as its dealer's: an administrator who schedules
 * a site visit leaves it like that.
 */
export const isWithDealer = (lead: Place | undefined, dealerCode: string) =>
  !!lead && (textOf(lead.OWNER) || lead.AGENT_CODE) === dealerCode;

/** From manufacturing on, a dealer's leads are in the hands of the supervisor, whatever their group says. */
const SUPERVISED = ['ORDER_LOG', 'DISPATCH', 'INSTALLATION', 'SITE_CLOSURE', 'IN_SERVICE'];

/** The group that has a lead, or the supervisor. `HOLDERS` has their names. */
export const holderOf = (place: Place) =>
  place.OWNER_GROUP === 'DESIGNER' && SUPERVISED.includes(stageOf(place))
    ? 'SUPERVISOR'
    : textOf(place.OWNER_GROUP);

/** Tells how a lead has moved, as far as the write rests on it. Gives nothing when the write may go on. */
function whatHasMoved(seen: Place, now: Place, userId: string, restsOn: RestsOn): string | undefined {
  if (isLost(now) !== isLost(seen)) return `This lead ${isLost(now) ? 'has been' : 'is no longer'} lost.`;
  const isElsewhere =
    !!seen.CURRENT_STAGE &&
    ((isClosed(now) && !isClosed(seen)) ||
      (restsOn.includes('stage') && stageOf(seen) !== stageOf(now)) ||
      (restsOn.includes('phase') && phaseOf(seen) !== phaseOf(now)));
  if (isElsewhere) {
    const stage = stageBadge(now as LeadInfo) || stageName(now.CURRENT_STAGE as Stage);
    return `This lead has moved on. It is in "${stage}" now.`;
  }
  if (!restsOn.includes('holder') || !hasOtherHolder(seen, now, userId)) return undefined;
  // Within a group, only the person's id tells who has the lead now.
  const person = now.OWNER !== now.OWNER_GROUP && !isOther(teamOf(seen), teamOf(now)) && now.OWNER;
  const holder = person || HOLDERS[holderOf(now)] || textOf(now.OWNER) || 'somebody else';
  return `This lead has moved on. It is with ${holder} now.`;
}

/**
 * Whether the last step on a lead is the user's own, with this `activity`. If the service doesn't tell who
 * took it, it counts as theirs.
 */
export const isOwnStep = (now: Place, activity: unknown, userId: string) =>
  !!activity && now.LAST_UPDATE_ACTIVITY === activity && ['', userId].includes(textOf(now.LAST_UPDATED_BY));

/**
 * Why a write is turned down, and whether its entry was saved: the user's first try of the same `activity`
 * can have moved the lead. Gives nothing when the write may go on.
 */
export function whyMoved(
  seen: Place,
  now: Place,
  userId: string,
  restsOn: RestsOn = WHOLE_PLACE,
  activity?: unknown,
): string | undefined {
  const reason = whatHasMoved(seen, now, userId, restsOn);
  return (
    reason && `${reason} ${isOwnStep(now, activity, userId) ? SAVED_BEFORE : 'Your entry was not saved.'}`
  );
}
