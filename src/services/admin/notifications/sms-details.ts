import { optional, record, text, type ValueOf } from '../../requests/reader';
import { fullName, type StoredUser } from '../../session/admin-user';
import { backEndMoment } from '../../values/dates';
import { textOf } from '../../values/held';
import type { SiteRecord } from '../sites/site-record';

export const siteUser = record({
  DESIGNATION: optional(text),
  NAME: optional(text),
  MOBILE_NUMBER: optional(text),
  /** Only users of the app have one. */
  USERNAME: optional(text),
  DEALER_CODE: optional(text),
});

/** One of the people concerned with a site. */
export type SiteUserRow = ValueOf<typeof siteUser>;

/** `start` is the day of the work, or the beginning of the visit, as "yyyy/MM/dd HH:mm:ss". */
export type Milestone =
  | { ACTION: 'ORDER_LOG' | 'SITE_CLOSURE' }
  | { ACTION: 'INSTALLATION'; start: string }
  | {
      ACTION: 'CARPENTER_ASSIGNED' | 'MISCELLANEOUS_CARPENTER_ASSIGNED';
      start: string;
      carpenter: { name: string; mobile: string };
    };

/** Who gets a message, by designation. A person gets it only if the member that stands here is filled. */
type Audience = Record<string, keyof SiteUserRow | undefined>;

const byMobile = (...designations: string[]): Audience =>
  Object.fromEntries(designations.map((designation) => [designation, 'MOBILE_NUMBER']));

const APP_USERS = ['DESIGNER', 'DNO', 'SUPERVISOR'];
const EVERYBODY = byMobile('CUSTOMER', 'DEALER', ...APP_USERS);

const AUDIENCES: Record<Milestone['ACTION'], Audience> = {
  ORDER_LOG: { DESIGNER: 'USERNAME', DNO: 'USERNAME', DEALER: 'DEALER_CODE' },
  INSTALLATION: byMobile('CUSTOMER', 'CARPENTER', ...APP_USERS),
  SITE_CLOSURE: EVERYBODY,
  CARPENTER_ASSIGNED: EVERYBODY,
  MISCELLANEOUS_CARPENTER_ASSIGNED: EVERYBODY,
};

function milestoneFields(site: SiteRecord, milestone: Milestone): Record<string, string> {
  if ('carpenter' in milestone) {
    const { ACTION, carpenter, start } = milestone;
    return {
      CARPENTER_NAME: carpenter.name,
      CARPENTER_MOBILE_NUMBER: carpenter.mobile,
      [ACTION.replace('CARPENTER_ASSIGNED', 'INSTALLATION_PLANNED_START_DATE_TIME')]: start,
    };
  }
  if (milestone.ACTION === 'INSTALLATION') return { INSTALLATION_START_DATE: milestone.start };
  return milestone.ACTION === 'ORDER_LOG'
    ? { ORDER_LOG_DATE: backEndMoment(new Date()) }
    : { INSTALLATION_COMPLETED_DATE: textOf(site.JOB_COMPLETION_DATE_FORMATTED) };
}

function recipients(milestone: Milestone, people: SiteUserRow[]): SiteUserRow[] {
  const reached = people.filter((person) => {
    const needed = AUDIENCES[milestone.ACTION][person.DESIGNATION ?? ''];
    return needed && person[needed];
  });
  if (!('carpenter' in milestone)) return reached;
  const { name, mobile } = milestone.carpenter;
  return [...reached, { DESIGNATION: 'CARPENTER', NAME: name, MOBILE_NUMBER: mobile }];
}

/** The service writes the messages. The app names the milestone, its details and the recipients. */
export function smsDetails(site: SiteRecord, user: StoredUser, milestone: Milestone, people: SiteUserRow[]) {
  const dealer = site.AGENT_CODE ?? '';
  return {
    SITE_ID: Number(site.SITE_ID),
    ACTION: milestone.ACTION,
    SEND_FROM_APP: 'RODER_ERO',
    SENT_FROM_DESIGNATION: user.DESIGNATION,
    SENT_FROM_NAME: fullName(user),
    SENT_FROM_AGENT_CODE: milestone.ACTION === 'SITE_CLOSURE' ? user.USERID : dealer,
    SENT_FROM_PCODE: user.PCode,
    CUSTOMER_NAME: site.CUSTOMER_NAME ?? '',
    CRM_ID: site.CRM_LEAD_NUMBER ?? '',
    ...milestoneFields(site, milestone),
    SMS_DETAILS: recipients(milestone, people).map(({ DESIGNATION = '', NAME, MOBILE_NUMBER, USERNAME }) => ({
      SENT_TO_DESIGNATION: DESIGNATION,
      SENT_TO_NAME: NAME ?? '',
      SENT_TO_MOBILE: MOBILE_NUMBER ?? '',
      SENT_TO_AGENT_CODE: dealer,
      SENT_TO_PCODE: APP_USERS.includes(DESIGNATION) ? (USERNAME ?? '') : '',
    })),
  };
}
