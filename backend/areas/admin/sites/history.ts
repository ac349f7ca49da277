import { HISTORY_STAGES } from '../../../../src/services/admin/sites/site-record.ts';
import type { LeadInfo } from '../../../../src/services/records/leads/lead.ts';
import { type Area, filterOf, type Handler, no, ok } from '../../../area.ts';
import { samplePdf } from '../../../sample-pdf.ts';
import { seedFile } from '../../../seed/pictures.ts';
import { findLead } from '../../../store/leads.ts';
import type { Store } from '../../../store/store.ts';
import { STAGES_BY_NAME } from '../../leads/history.ts';
import { siteRow } from './rows.ts';

const stepsOf = (store: Store, siteId?: string) => store.history.filter((step) => step.SITE_ID === siteId);

/** The administrator build expects all steps from the booking to the logged order under "BOOK_KITCHEN". */
const followsBooking = ({ CURRENT_STAGE, LAST_UPDATE_ACTIVITY }: LeadInfo) =>
  ['HO_TECH_CHECK', 'D&O_APPROVAL'].includes(CURRENT_STAGE) || !!LAST_UPDATE_ACTIVITY?.includes('LOG_ORDER');

const belongsTo = (name: string, step: LeadInfo) =>
  STAGES_BY_NAME[name]?.includes(step.CURRENT_STAGE) || (name === 'BOOK_KITCHEN' && followsBooking(step));

const byStage: Handler = ({ store, body }) => {
  const steps = stepsOf(store, filterOf(body as object).SITE_ID);
  return ok(
    HISTORY_STAGES.map((name) => ({ [name]: steps.filter((step) => belongsTo(name, step)).map(siteRow) })),
  );
};

const asPdf: Handler = ({ store, body }) => {
  const lead = findLead(store, filterOf(body as object).SITE_ID);
  if (!lead) return no('No such site exist');
  const lines = stepsOf(store, lead.SITE_ID).map(
    (step) => `${step.UPDATION_DATE}   ${step.LAST_UPDATE_ACTIVITY}`,
  );
  const bytes = samplePdf(['Site history', `Site ${lead.SITE_ID}, ${lead.CUSTOMER_NAME}`, '', ...lines]);
  return ok({ assetUrl: seedFile(store, lead, { name: 'site-history.pdf', bytes }) });
};

export const siteHistory: Area = {
  operations: {
    'POST /api/main/SITE_HISTORY': byStage,
    'POST /api/main/DOWNLOAD_SITE_HISTORY': asPdf,
  },
};
