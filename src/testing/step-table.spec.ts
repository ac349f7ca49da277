// For each two steps on the same lead: does the app tell correctly whether the first one is stored?
import { customerUpdate, CUSTOMER_DETAILS } from '@services/records/lead-capture/customer-update';
import type { LeadInfo } from '@services/records/leads/lead';
import { lead as reader } from '@services/records/leads/lead-reader';
import { isStepStored } from '@services/records/leads/stored-step';
import { workflowRecord } from '@services/records/leads/workflow-record';
import { expect, it } from 'vitest';
import { day } from '../../backend/dates.ts';
import { seedLead } from '../../backend/seed/leads.ts';
import { seedUsers } from '../../backend/seed/users.ts';
import { asSeenBy, changeLead, findLead } from '../../backend/store/leads.ts';
import { Store } from '../../backend/store/store.ts';
import type { User } from '../../backend/store/users.ts';
import { DESIGN } from '../pages/field/design/design-detail/design';
import { designSave, kitchenBooking } from '../pages/field/design/design-detail/design-requests';
import { SITE_VISIT } from '../pages/field/site-visit/site-visit-detail/site-visit';
import { siteVisitUpdate } from '../pages/field/site-visit/site-visit-detail/site-visit-requests';

type Make = (lead: LeadInfo, user: string) => object;

const visit =
  (change: object, CURRENT_STAGE?: 'DESIGN'): Make =>
  (lead, LAST_UPDATED_BY) =>
    siteVisitUpdate(
      lead,
      { ...SITE_VISIT.read(lead), ...change },
      {
        CURRENT_STAGE: CURRENT_STAGE ?? lead.CURRENT_STAGE,
        LAST_UPDATE_ACTIVITY: CURRENT_STAGE ? 'INITIATE_DESIGN' : `${Object.keys(change).join()}_SUBMITTED`,
        LAST_UPDATED_BY,
      },
    );

const design =
  (change: object, update = designSave): Make =>
  (lead, user) =>
    update(lead, { ...DESIGN.read(lead), ...change }, user);

const toDesignCentre: Make = (lead, user) =>
  workflowRecord(
    lead,
    {
      activity: 'DC_VALIDATION',
      kitchenReadyDate: day(30),
      submissionType: 'Normal Order',
      remarks: 'Island',
    },
    user,
  );

const target: Make = ({ SITE_ID, CURRENT_STAGE }) => ({
  SITE_ID,
  TARGET_SLA_DATE: day(40),
  TARGET_SLA_REMARKS: 'Late',
  CURRENT_STAGE,
  SLA_TYPE: 'TARGET_SLA',
});

const email: Make = (lead) =>
  customerUpdate(lead, 'DL001', { ...CUSTOMER_DETAILS.read(lead), emailID: 'x@y.z' }, 'all');

const STEPS: Record<string, Record<string, Make>> = {
  SITE_VISIT: {
    'saves the type of site': visit({ sitesType: 'Bungalow' }),
    'saves the construction': visit({ constructionType: 'New' }),
    'saves the ISM date': visit({ ismDate: day(9) }),
    'moves it to design': visit({}, 'DESIGN'),
    'changes the e-mail': email,
    'sets a target': target,
  },
  DESIGN: {
    'saves the kitchen size': design({ kitchenSize: '123' }),
    'saves the finish': design({ finishType: 'Acrylic' }),
    'saves the amounts': design({ amounts: { materialAmount: '90000', installationAmount: '5000' } }),
    'books the kitchen': design({}, kitchenBooking),
    'sends it to the design centre': toDesignCentre,
    'changes the e-mail': email,
    'sets a target': target,
  },
};

/** The steps that replace a target, since each new stage gives the lead a target of its own. */
const REPLACES_TARGET = ['moves it to design', 'books the kitchen'];

const PAIRS = Object.entries(STEPS).flatMap(([stage, steps]) =>
  Object.keys(steps).flatMap((mine) =>
    Object.keys(steps).flatMap((theirs) => (mine === theirs ? [] : [[mine, theirs, stage] as const])),
  ),
);

it.each(PAIRS)('somebody %s, and a colleague %s', async (mine, theirs, stage) => {
  for (const isLost of [true, false]) {
    const store = new Store('http://localhost');
    store.users = seedUsers();
    const { SITE_ID } = seedLead(store, { CURRENT_STAGE: stage as 'DESIGN' });
    const [user, colleague] = ['P1001', 'P1019'].map((id) =>
      store.users.find(({ USERNAME }) => USERNAME === id)!,
    );
    const read = () => reader.read(structuredClone(asSeenBy(store, user!, findLead(store, SITE_ID)!)))!;
    const take = (who: User | undefined, step: string, UPDATION_DATE: string) => {
      changeLead(store, who!, SITE_ID, STEPS[stage]![step]!(read(), who!.USERNAME));
      for (const row of [findLead(store, SITE_ID)!, store.history.at(-1)!]) row.UPDATION_DATE = UPDATION_DATE;
    };
    const before = read();
    const update = STEPS[stage]![mine]!(before, 'P1001');
    if (!isLost) take(user, mine, '2099-01-01 10:00:00');
    take(colleague, theirs, '2099-01-01 10:00:01');

    const history = () => Promise.resolve(store.history.filter((step) => step.SITE_ID === SITE_ID));
    const isGone = isLost || (mine === 'sets a target' && REPLACES_TARGET.includes(theirs));
    expect(await isStepStored(reader, update, before, read(), history)).toBe(!isGone);
  }
});
