import { isAlike, text } from '../../requests/reader';
import { HOLDERS } from '../../session/designations';
import { textOf } from '../../values/held';
import { SAVED_BEFORE } from '../../writes/only-one';
import type { LeadInfo, Stage } from './lead';
import { isLost } from './lead-changes';
import { stageBadge, stageName } from './stage-names';

/** Where a lead stands, and with whom. A list's row may lack a member, which then says nothing. */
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
 * What has to be as somebody saw it, for a write to be right. Whatever else has changed is merged, or doesn't matter. A
 * record beside the lead takes nothing back, so it rests on nothing but that the lead is neither lost nor closed.
 */
export type RestsOn = readonly ('stage' | 'phase' | 'holder')[];

/** A step on the lead sends all that back. */
export const WHOLE_PLACE: RestsOn = ['stage', 'phase', 'holder'];

/** What is drawn doesn't rest on the phase, which the misc-order desk's rows don't name. */
export const DRAWING_PLACE: RestsOn = ['stage', 'holder'];

const isClosed = ({ CURRENT_STAGE }: Place) => ['CLOSED', 'CLOSED_SERVICE'].includes(CURRENT_STAGE ?? '');

/** Some lists give the two phases of the installation as stages of their own, and the first one may go unnamed. */
function phaseOf({ CURRENT_STAGE, INSTALLATION_PHASE }: Place): string {
  if (CURRENT_STAGE !== 'INSTALLATION') return textOf(CURRENT_STAGE);
  return textOf(INSTALLATION_PHASE) || 'INSTALLATION_PHASE_1';
}

const stageOf = (place: Place) => phaseOf(place).replace(/_PHASE_\d$/, '');

/** Every step from the dispatch on writes "DESIGNER", also on a lead of an RM user. That gives it to nobody else. */
const groupOf = ({ OWNER_GROUP }: Place) => (OWNER_GROUP === 'RM' ? 'DESIGNER' : OWNER_GROUP);

const isOther = (one: Place['OWNER'], other: Place['OWNER']) =>
  one !== undefined && !isAlike(text, one, other);

/** A desk's manager goes on whoever has a lead there. Whoever had it himself doesn't, nor does a former dealer. */
const hasOtherHolder = (seen: Place, now: Place, userId: string) =>
  isOther(groupOf(seen), groupOf(now)) ||
  (isOther(seen.OWNER, now.OWNER) && [userId, seen.AGENT_CODE].includes(seen.OWNER));

/** Whether a dealer has the lead. An administrator who schedules a site visit leaves it without an owner, which bars nobody. */
export const isWithDealer = (lead: Place | undefined, dealerCode: string) =>
  !!lead && (textOf(lead.OWNER) || lead.AGENT_CODE) === dealerCode;

/** From manufacturing on, a dealer's leads are in the hands of the supervisor, whatever their group says. */
const SUPERVISED = ['ORDER_LOG', 'DISPATCH', 'INSTALLATION', 'SITE_CLOSURE', 'IN_SERVICE'];

/** The group that has a lead. `HOLDERS` names it. */
export const holderOf = (place: Place) =>
  place.OWNER_GROUP === 'DESIGNER' && SUPERVISED.includes(stageOf(place))
    ? 'SUPERVISOR'
    : textOf(place.OWNER_GROUP);

/** What has changed of that on which a write rests, as people read it; nothing when the write is still right. */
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
  // Within a group, only an id tells one holder from the other.
  const person = now.OWNER !== now.OWNER_GROUP && !isOther(groupOf(seen), groupOf(now)) && now.OWNER;
  const holder = person || HOLDERS[holderOf(now)] || textOf(now.OWNER) || 'somebody else';
  return `This lead has moved on. It is with ${holder} now.`;
}

/** Whether the last step on a lead is the person's own with this `activity`. The service may not name who has saved it. */
export const isOwnStep = (now: Place, activity: unknown, userId: string) =>
  !!activity && now.LAST_UPDATE_ACTIVITY === activity && ['', userId].includes(textOf(now.LAST_UPDATED_BY));

/** Why a write is no longer right, and what became of the entry: a first try of the same `activity` can have moved the lead. */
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
