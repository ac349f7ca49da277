// Each step beside each other one on the same lead: is it told rightly whether the first one is stored?
import { expect, it } from 'vitest';
import { customerUpdate, CUSTOMER_DETAILS } from '@services/records/lead-capture/customer-update';
import type { LeadInfo } from '@services/records/leads/lead';
import { lead as reader } from '@services/records/leads/lead-reader';
import { isStepStored } from '@services/records/leads/stored-step';
import { workflowRecord } from '@services/records/leads/workflow-record';
import { Store } from '../../backend/store/store.ts';
import { seedUsers } from '../../backend/seed/users.ts';
import { seedLead } from '../../backend/seed/leads.ts';
import { asSeenBy, changeLead } from '../../backend/store/leads.ts';
import { day } from '../../backend/dates.ts';
import { DESIGN } from '../pages/field/design/design-detail/design';
import { designSave, kitchenBooking } from '../pages/field/design/design-detail/design-requests';
import { SITE_VISIT } from '../pages/field/site-visit/site-visit-detail/site-visit';
import { siteVisitUpdate } from '../pages/field/site-visit/site-visit-detail/site-visit-requests';

type Make = (lead: LeadInfo, who: string) => Record<string, unknown>;
const visit =
  (change: object, to?: 'DESIGN'): Make =>
  (l, who) =>
    siteVisitUpdate(
      l,
      { ...SITE_VISIT.read(l), ...change },
      {
        CURRENT_STAGE: to ?? l.CURRENT_STAGE,
        LAST_UPDATE_ACTIVITY: to ? 'INITIATE_DESIGN' : 'X' + Object.keys(change)[0],
        LAST_UPDATED_BY: who,
      },
    );
const design =
  (change: object, book = false): Make =>
  (l, who) =>
    (book ? kitchenBooking : designSave)(l, { ...DESIGN.read(l), ...change }, who);
const STEPS: Record<string, Record<string, Make>> = {
  SITE_VISIT: {
    'saves the type of site': visit({ sitesType: 'Bungalow' }),
    'saves the construction': visit({ constructionType: 'New' }),
    'saves the ISM date': visit({ ismDate: day(9) }),
    'moves it to design': visit({}, 'DESIGN'),
    'changes the e-mail': (l) =>
      customerUpdate(l, 'DL001', { ...CUSTOMER_DETAILS.read(l), emailID: 'x@y.z' }, 'all'),
    'sets a target': (l) => ({
      SITE_ID: l.SITE_ID,
      TARGET_SLA_DATE: day(40),
      TARGET_SLA_REMARKS: 'Late',
      CURRENT_STAGE: l.CURRENT_STAGE,
      SLA_TYPE: 'TARGET_SLA',
    }),
  },
  DESIGN: {
    'saves the kitchen size': design({ kitchenSize: '123' }),
    'saves the finish': design({ finishType: 'Acrylic' }),
    'saves the amounts': design({ amounts: { materialAmount: '90000', installationAmount: '5000' } }),
    'books the kitchen': design({}, true),
    'sends it to the design centre': (l, who) => ({
      ...workflowRecord(
        l,
        {
          activity: 'DC_VALIDATION',
          kitchenReadyDate: day(30),
          submissionType: 'Normal Order',
          remarks: 'Island',
        },
        who,
      ),
    }),
    'changes the e-mail': (l) =>
      customerUpdate(
        l,
        'DL001',
        { ...CUSTOMER_DETAILS.read(l), alternateEmailID: 'x@y.z' },
        'namesAndAlternateEmail',
      ),
    'sets a target': (l) => ({
      SITE_ID: l.SITE_ID,
      TARGET_SLA_DATE: day(40),
      TARGET_SLA_REMARKS: 'Late',
      CURRENT_STAGE: l.CURRENT_STAGE,
      SLA_TYPE: 'TARGET_SLA',
    }),
  },
};

/** A new stage gives the lead a target of its own. */
const REPLACES_TARGET = ['moves it to design', 'books the kitchen'];

const PAIRS = Object.entries(STEPS).flatMap(([stage, steps]) =>
  Object.keys(steps).flatMap((mine) =>
    Object.keys(steps).flatMap((theirs) => (mine === theirs ? [] : [[mine, theirs, stage] as const])),
  ),
);

it.each(PAIRS)('somebody %s, and a colleague %s', async (mine, theirs, stage) => {
  for (const isLost of [true, false]) {
    const store = new Store('http://x');
    store.users = seedUsers();
    const stored = seedLead(store, { CURRENT_STAGE: stage as 'DESIGN' });
    const [user, colleague] = [store.users[0]!, store.users[18]!];
    const read = () => reader.read(structuredClone(asSeenBy(store, user, stored)))!;
    const before = read();
    const update = STEPS[stage]![mine]!(before, 'P1001');
    if (!isLost) changeLead(store, user, stored.SITE_ID, update);
    changeLead(store, colleague, stored.SITE_ID, STEPS[stage]![theirs]!(read(), 'P1019'));
    const now = { ...read(), UPDATION_DATE: '2099-01-01 00:00:00' };
    const history = () => Promise.resolve(store.history.filter(({ SITE_ID }) => SITE_ID === stored.SITE_ID));
    const isGone = isLost || (mine === 'sets a target' && REPLACES_TARGET.includes(theirs));
    expect(await isStepStored(reader, update, before, now, history)).toBe(!isGone);
  }
});
