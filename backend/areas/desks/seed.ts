import type { DeskSiteRow } from '../../../src/services/records/desks/desk-site.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { day, moment, stamp } from '../../dates.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { seedComment, seedDocument } from '../../seed/comments.ts';
import { seedLead } from '../../seed/leads.ts';
import { seedFile, seedImageList } from '../../seed/pictures.ts';
import type { Store } from '../../store/store.ts';
import { addProject } from '../design/design-projects.ts';
import { seedQueries } from '../queries/seed.ts';

const [DC_DESIGNER, TC_EXECUTIVE] = ['P1016', 'P1018'];

/** Gives a lead one of its "other documents", and returns the link. */
export function seedOtherDocument(store: Store, lead: LeadInfo, name: string, daysAgo = 0): string {
  const bytes = samplePdf([name, `Site ${lead.SITE_ID}, ${lead.CUSTOMER_NAME}`]);
  const link = seedFile(store, lead, { name: `${day(-daysAgo)}/${name}`, bytes });
  const filed = { ATTACHMENT_URL: [link], CREATE_TIMESTAMP: stamp(-daysAgo) };
  seedDocument(store, lead, 'OTHER_DOCUMENTS', filed);
  return link;
}

/** Gives a lead all that a desk can look at: pictures, documents of several kinds, a note and queries. */
export function furnish(store: Store, lead: LeadInfo, member: string): void {
  seedImageList(store, lead, 'LEAD_CREATION', ['walnut-kitchen', 'blue-kitchen']);
  seedImageList(store, lead, 'SITE_VISIT_KRF', [
    { name: 'krf.pdf', bytes: samplePdf(['Kitchen requirements']) },
  ]);
  seedImageList(store, lead, 'SITE_VISIT_KITCHEN_MEASUREMENT', ['floor-plan']);
  seedImageList(store, lead, 'SITE_VISIT_SITE_CONDITION', ['bare-room']);
  seedOtherDocument(store, lead, 'kitchen.kit', 5);
  seedOtherDocument(store, lead, 'kitchen.kit', 3);
  seedOtherDocument(store, lead, 'electrical-points.pdf', 2);
  seedComment(store, lead, {
    COMMENT_BODY: 'The beam above the window is 40 mm lower than in the builder’s plan.',
    ATTACHMENT_URL: [seedFile(store, lead, 'bare-room')],
    CREATE_TIMESTAMP: stamp(-4),
  });
  seedQueries(store, lead, [
    { text: 'Is the gas line behind the tall unit, or on the window wall?', from: member, to: 'DESIGNER' },
    {
      text: 'On the window wall, 300 mm from the corner.',
      from: 'DESIGNER',
      to: lead.OWNER_GROUP ?? '',
      isNew: true,
    },
  ]);
}

export function assign(store: Store, lead: LeadInfo, OWNER: string): void {
  Object.assign(lead, { OWNER, LAST_UPDATE_ACTIVITY: `${lead.OWNER_GROUP}_RE-ASSIGNMENT` });
  store.history.push({ ...lead });
}

/** Fills in what a lead has by the time it reaches a desk. */
export function complete(lead: DeskSiteRow, index: number): void {
  const isStandard = index % 3 > 0;
  lead.TYPE_OF_ORDER ||= isStandard ? 'Standard' : 'Non Standard';
  lead.TYPE_OF_CATALOUGE ||= index % 2 ? 'Premium' : 'Classic';
  lead.SUBMISSION_TYPE ||= isStandard ? 'Normal Order' : 'ETO Order';
  lead.KITCHEN_READY_DATE ||= day(30 + index);
  lead.KITCHEN_READY_DATE_FORMATED ||= lead.KITCHEN_READY_DATE;
  if (lead.OWNER_GROUP === 'DC') {
    lead.RECEIVED_DATE_TIME ||= moment(-index);
    return;
  }
  lead.ETO_ORDER_TYPE ||= isStandard ? '' : 'ETO_ORDER_AS_PER_DRAWING';
  lead.UTR_NUMBER ||= `HDFCN5${lead.SITE_ID}417`;
  lead.BANK_NAME ||= 'HDFC Bank';
  lead.PAYMENT_DATE ||= moment(-3 - index);
}

function seedDesignCentre(store: Store): void {
  for (const [index, AGENT_CODE] of ['DL001', 'DL002', 'DL002', 'DL001'].entries()) {
    const lead = seedLead(store, {
      AGENT_CODE,
      CURRENT_STAGE: 'DESIGN',
      PROJECT_TYPE: 'Modular Kitchen',
      OWNER: 'DC',
      OWNER_GROUP: 'DC',
      LAST_UPDATE_ACTIVITY: 'DC_VALIDATION',
      REMARKS: index % 2 ? 'Please check the corner unit and the chimney height.' : '',
    });
    addProject(store, lead);
    addProject(store, lead, { isFinalized: true });
    if (index < 2) continue;
    assign(store, lead, DC_DESIGNER);
    furnish(store, lead, 'DC_DESIGNER');
  }
}

export function seedDesks(store: Store): void {
  seedDesignCentre(store);
  const heldBy = (group: string) => store.leads.filter((lead) => lead.OWNER_GROUP === group);
  heldBy('DC').forEach(complete);
  heldBy('TC').forEach((lead, index) => {
    complete(lead, index);
    if (lead.SOURCE_OF_LEAD === 'ZOREZ') lead.ZOREZ_UNIT_TYPE ||= '3 BHK';
    if (index % 2) return;
    assign(store, lead, TC_EXECUTIVE);
    if (index < 4) furnish(store, lead, 'TECH_CHECK_EXECUTIVE');
  });
}
