import type { LeadInfo } from '@services/records/leads/lead';
import { deskOf, TEAMS } from '@services/session/designations';
import type { UserService } from '@services/session/user.service';

/** What somebody reads who can't work on a lead, in place of the buttons. */
export function whyReadOnly(lead: LeadInfo, user: UserService): string {
  const isOwnTeam = user.ISDNO() || deskOf(user.DESIGNATION()) === lead.OWNER_GROUP;
  const team = isOwnTeam ? undefined : TEAMS[lead.OWNER_GROUP ?? ''];
  return team
    ? `This lead is with ${team}. You can go on once it comes back.`
    : 'You can look at this lead, but not change it.';
}
