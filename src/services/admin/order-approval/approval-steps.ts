import { heldBookingDates } from '../book-kitchen/booking-steps';
import type { RequestLook } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import type { SiteStep, SiteUpdateRecord } from '../sites/site-update';

export const LOG_ORDER_QUESTION = 'Send site for Order logging? You will lose control of this site';
export const APPROVAL_QUESTION =
  'Do you want to send the site for D&O Approval? You will lose control of this site.';
export const ORDER_LOGGED = 'Your Order is logged';
export const STEP_LOOK: RequestLook = { failure: 'Order logging failed !' };

/** What a step sets to pass a site to another team. The two booking dates are sent back unchanged. */
const passedTo = (site: SiteRecord, CURRENT_STAGE: string, team: string): SiteUpdateRecord => ({
  CURRENT_STAGE,
  OWNER: team,
  OWNER_GROUP: team,
  ...heldBookingDates(site),
});

/** The step behind the approver's "Log Order". */
export const approveOrder =
  (DNO_EMP_CODE: string) =>
  (site: SiteRecord): SiteStep => ({
    activity: 'LOG_ORDER',
    agent: 'site',
    values: 'texts',
    sets: { ...passedTo(site, 'ORDER_LOGGING', 'OL'), DNO_EMP_CODE },
  });

/** The step behind "Log Order" for a site that order logging has sent back. */
export const sendToOL = (site: SiteRecord): SiteStep => ({
  activity: 'LOG_ORDER',
  body: 'test',
  agent: 'site',
  values: 'texts',
  sets: passedTo(site, 'ORDER_LOGGING', 'OL'),
});

/** The step with which a designer sends a site for D&O approval again. */
export const backToDno = (site: SiteRecord): SiteStep => ({
  activity: 'BACK_TO_D&O_APPROVAL',
  body: 'test',
  agent: 'user',
  values: 'texts',
  sets: passedTo(site, 'D&O_APPROVAL', 'D&O'),
});
