import type { LeadInfo } from '@services/records/leads/lead';
import type { UserService } from '@services/session/user.service';

const DESKS: Record<string, string | undefined> = {
  DC: 'the design centre',
  TC: 'the tech-check team',
  OL: 'the order-logging desk',
  'D&O': 'the D&O team',
};

/** What somebody reads who can't work on a lead, in place of the buttons. */
export function whyReadOnly(lead: LeadInfo, user: UserService): string {
  const desk = user.ISDNO() ? undefined : DESKS[lead.OWNER_GROUP ?? ''];
  return desk
    ? `This lead is with ${desk}. You can go on once it comes back.`
    : 'You can look at this lead, but not change it.';
}
