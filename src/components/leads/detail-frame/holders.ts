import { holderOf, type Place } from '@services/records/leads/place';
import { deskOf, groupOf, HOLDERS, TEAMS } from '@services/session/designations';
import type { UserService } from '@services/session/user.service';

/** The text for a user who can't work on the lead. It stands in place of the buttons. */
export function whyReadOnly(lead: Place, user: Pick<UserService, 'DESIGNATION' | 'ISDNO'>): string {
  const group = holderOf(lead);
  const designation = user.DESIGNATION();
  const ownGroup = user.ISDNO() ? 'D&O' : (deskOf(designation) ?? groupOf(designation));
  const holder = ownGroup === group ? undefined : HOLDERS[group];
  if (!holder) return 'You can look at this lead, but not change it.';
  const comesBack = !!TEAMS[group] && !user.ISDNO();
  return `This lead is with ${holder}. You can ${comesBack ? 'go on once it comes back' : 'look at it, but not change it'}.`;
}
