import { workbookOf } from '../../../src/services/files/workbook.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, no, ok } from '../../area.ts';
import { stamp } from '../../dates.ts';
import { selectLeads } from '../../store/leads.ts';
import { storeFile } from '../documents/files.ts';

const inStage = (stages: RegExp) => (lead: LeadInfo) => stages.test(lead.CURRENT_STAGE);

/** The reports by name, each with the rule that picks its leads. */
const REPORTS: Record<string, (lead: LeadInfo) => boolean> = {
  'All Leads': () => true,
  'Open Enquiries': inStage(/LEAD_CREATION|SITE_VISIT/),
  'Designs in Progress': inStage(/DESIGN/),
  'Booked Kitchens': (lead) => !!lead.BOOK_KITCHEN_DATE,
  'Orders in Manufacturing and Dispatch': inStage(/^ORDER_LOG$|DISPATCH/),
  'Installations and Closures': inStage(/INSTALLATION|SITE_CLOSURE/),
  'Overdue Sites': (lead) => lead.SLA_OVERDUE === 'YES',
};

const LIST = Object.keys(REPORTS).map((DISPLAY_NAME, index) => ({ REPORT_ID: index + 1, DISPLAY_NAME }));

const rowOf = (lead: LeadInfo) => ({
  'Site ID': lead.SITE_ID,
  Customer: lead.CUSTOMER_NAME,
  Dealer: lead.AGENT_CODE,
  Designer: lead.DSS_NAME,
  Stage: lead.CURRENT_STAGE,
  Created: lead.CREATION_DATE,
  'Site value': Number(lead.TOTAL_SITE_VALUE) || null,
});

export const reports: Area = {
  operations: {
    'GET /api/main/reports': ({ query }) => ok(query.value === 'RM' ? [] : LIST),

    'POST /api/main/reports': async ({ store, user, body }) => {
      const { AGENT_CODE, REPORT_NAME } = body as { AGENT_CODE: string; REPORT_NAME: string };
      const leads = selectLeads(store, user, { dealerCode: AGENT_CODE }).filter((lead) =>
        REPORTS[REPORT_NAME]?.(lead),
      );
      if (!leads.length) return no('No data found for this report');
      const path = `roderero/reports/${REPORT_NAME.replaceAll(' ', '-')}-${stamp()}.xlsx`;
      return ok(storeFile(store, path, await workbookOf(leads.map(rowOf), 'Report')));
    },
  },
};
