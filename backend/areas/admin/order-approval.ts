import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, no, ok } from '../../area.ts';
import { day, moment } from '../../dates.ts';
import { DEALERS } from '../../seed/users.ts';
import { findLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import { nameOf } from '../../store/users.ts';
import { roster } from '../carpenters/roster.ts';
import { visitPlans } from '../planner/visit-plans.ts';
import { seedQueries } from '../queries/seed.ts';
import { seedNotification, seedSite } from './sites/seed.ts';
import { updateSite } from './sites/update.ts';

/** The mobile numbers, by designation. The D&O approver has none. */
const MOBILES: Record<string, string> = { DESIGNER: '9890012345', SUPERVISOR: '9890054321', DNO: '' };

function peopleOf(store: Store, site: LeadInfo) {
  const DEALER_CODE = site.AGENT_CODE;
  const users = store.users.filter(
    (user) => user.DESIGNATION in MOBILES && user.dealers.includes(DEALER_CODE),
  );
  const visit = visitPlans(store).findLast(
    (plan) => String(plan.SITE_ID) === site.SITE_ID && plan.CARPENTER_ID,
  );
  const carpenter = roster(store).find(
    ({ CARPENTER_ID }) => String(CARPENTER_ID) === String(visit?.CARPENTER_ID),
  );
  const person = (DESIGNATION: string, NAME = '', MOBILE_NUMBER = '', USERNAME = '') => ({
    DESIGNATION,
    NAME,
    MOBILE_NUMBER,
    USERNAME,
    DEALER_CODE,
  });
  return [
    ...users.map((user) => person(user.DESIGNATION, nameOf(user), MOBILES[user.DESIGNATION], user.USERNAME)),
    person('DEALER', DEALERS[DEALER_CODE]?.name, '9845098450'),
    person('CUSTOMER', site.CUSTOMER_NAME, site.MOBILE_NUMBER_PRIMARY),
    ...(carpenter ? [person('CARPENTER', carpenter.CARPENTER_NAME, carpenter.CARPENTER_MOBILE)] : []),
  ];
}

function seed(store: Store): void {
  const inApproval = {
    CURRENT_STAGE: 'D&O_APPROVAL',
    FOLLOWUP_DATE: day(5),
    KITCHEN_READY_DATE: day(30),
  } as const;
  const withApprover = { ...inApproval, OWNER: 'D&O', OWNER_GROUP: 'D&O' };
  seedSite(store, withApprover, ['INITIATE D&O_APPROVAL']);
  const waiting = seedSite(store, withApprover, ['INITIATE D&O_APPROVAL']);
  seedNotification(store, waiting, 'DNO', {
    from: 'DESIGNER',
    LAST_ACTION_PERFORMED: 'Site sent for D&O Approval',
  });

  const sentBack = seedSite(store, { ...inApproval, OWNER: 'DL002' }, ['INITIATE D&O_APPROVAL', 'QUERIES']);
  seedNotification(store, sentBack, 'DESIGNER', {
    from: 'DNO',
    LAST_ACTION_PERFORMED: 'DnO has referred back to designer',
  });
  seedQueries(store, sentBack, [
    {
      from: 'DNO',
      to: 'DESIGNER',
      text: 'The drawing says "tall unit, 600", the quotation "450".\nWhich is right?',
    },
    { from: 'DESIGNER', to: 'DNO', text: '600 is right. The customer changed it at the site check.' },
    {
      from: 'DNO',
      to: 'DESIGNER',
      text: 'Then please correct the quotation and send it again.',
      isNew: true,
    },
  ]);

  const withDesk = { CURRENT_STAGE: 'ORDER_LOGGING', OWNER: 'OL', OWNER_GROUP: 'OL' } as const;
  seedSite(store, withDesk, ['LOG_ORDER']);
  seedSite(store, withDesk, ['LOG_ORDER']);
  const queried = seedSite(store, { CURRENT_STAGE: 'ORDER_LOGGING', OWNER: 'DL002' }, [
    { LAST_UPDATE_ACTIVITY: 'LOG_ORDER', OWNER: 'OL' },
    'QUERIES',
  ]);
  seedNotification(store, queried, 'DESIGNER', {
    from: 'ORDER_LOGGING_EXECUTIVE',
    LAST_ACTION_PERFORMED: 'Order logging has referred back to designer',
  });
  seedQueries(store, queried, [
    {
      from: 'ORDER_LOGGING_EXECUTIVE',
      to: 'DESIGNER',
      text: 'The order names no handle. Please add it and log the order again.',
      isNew: true,
    },
  ]);

  const ordered = seedSite(store, { CURRENT_STAGE: 'ORDER_LOG' });
  Object.assign(ordered, { SO_NUMBER: '7104481|7104482|7104507', PO_NUMBER: '4508812|4508813' });
}

/** Hand-overs between teams, and the text messages of a site's milestones. */
export const adminOrderApproval: Area = {
  operations: {
    'POST /api/main/workFlowController': ({ store, user, body }) => {
      const record = body as Record<string, unknown>;
      const isValidation = record['LAST_UPDATE_ACTIVITY'] === 'DC_VALIDATION';
      updateSite(store, user, { ...record, ...(isValidation && { RECEIVED_DATE_TIME: moment() }) });
      return ok('Workflow updated successfully');
    },

    'POST /api/main/GET_ZIVAV_USER_DETAILS': ({ store, body }) => {
      const site = findLead(store, (body as LeadInfo).SITE_ID);
      return site ? ok(peopleOf(store, site)) : no('No such site exist');
    },

    'POST /api/main/SEND_SITE_DETAILS_AS_SMS': () => ok('SMS sent'),
  },

  seed,
};
