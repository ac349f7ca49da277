import { isAlike, text } from '../../requests/reader';
import { TEAMS } from '../../session/designations';
import { textOf } from '../../values/held';
import type { LeadInfo } from './lead';
import { isLost } from './lead-changes';
import { stageBadge } from './stage-names';

/** Where a lead stands, and with whom. A list's row may lack a member, which then says nothing. */
export interface Place {
  AGENT_CODE?: string | null;
  CURRENT_STAGE?: string | null;
  INSTALLATION_PHASE?: string | null;
  OWNER?: string | null;
  OWNER_GROUP?: string | null;
  STATUS?: string | null;
}

/**
 * What has to be as somebody saw it, for a write to be right. Whatever else has changed is merged, or doesn't matter.
 * - "place": stage, phase and holder. A step on the lead sends them all back.
 * - "stage": for what a stage has of its own, such as its target.
 * - "life": the lead is neither lost nor closed. That is enough for a record beside the lead: it takes nothing back.
 */
export type RestsOn = 'place' | 'stage' | 'life';

const isClosed = ({ CURRENT_STAGE }: Place) => ['CLOSED', 'CLOSED_SERVICE'].includes(CURRENT_STAGE ?? '');

/** Some lists give the two phases of the installation as stages of their own, and the first one may go unnamed. */
function phaseOf({ CURRENT_STAGE, INSTALLATION_PHASE }: Place): string {
  if (CURRENT_STAGE !== 'INSTALLATION') return textOf(CURRENT_STAGE);
  return textOf(INSTALLATION_PHASE) || 'INSTALLATION_PHASE_1';
}

const stageOf = (place: Place) => phaseOf(place).replace(/_PHASE_\d$/, '');

/** A desk's manager goes on with what a member has by now. Whoever had it himself doesn't, nor does a former dealer. */
const wasOwner = ({ OWNER, AGENT_CODE }: Place, userId: string) =>
  !!OWNER && [userId, AGENT_CODE].includes(OWNER);

/** What has changed of that on which a write rests, as people read it; nothing when the write is still right. */
export function whyMoved(seen: Place, now: Place, restsOn: RestsOn, userId: string): string | undefined {
  if (isLost(now) !== isLost(seen))
    return isLost(now) ? 'This lead has been lost.' : 'This lead is no longer lost.';
  const has = (member: keyof Place) => seen[member] !== undefined;
  const partOf = restsOn === 'stage' ? stageOf : phaseOf;
  const hasMoved =
    restsOn === 'life'
      ? isClosed(now) && !isClosed(seen)
      : has('CURRENT_STAGE') && partOf(seen) !== partOf(now);
  if (hasMoved) return `This lead has moved on. It is in "${stageBadge(now as LeadInfo)}" now.`;
  if (restsOn !== 'place') return undefined;
  const changed = (member: 'OWNER' | 'OWNER_GROUP') =>
    has(member) && !isAlike(text, seen[member], now[member]);
  if (!changed('OWNER_GROUP') && !(changed('OWNER') && wasOwner(seen, userId))) return undefined;
  return `This lead has moved on. It is with ${TEAMS[now.OWNER_GROUP ?? ''] ?? 'somebody else'} now.`;
}
