import {
  CLOSURE_DOCUMENTS,
  CLOSURE_IMAGES,
  FORM_STEPS,
  QC_CHECKLIST,
} from '../../../src/services/records/closure/closure.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { HALF_DAYS } from '../../../src/services/records/planner/visit-plan-times.ts';
import type { Area } from '../../area.ts';
import { day } from '../../dates.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { keysOf, seedComment } from '../../seed/comments.ts';
import { seedLead } from '../../seed/leads.ts';
import { type SeedFile, seedFile } from '../../seed/pictures.ts';
import type { Store } from '../../store/store.ts';
import { seedJobForms } from '../installation/job-forms.ts';
import { closingOn, seedPastCarpenterVisit } from '../installation/seed.ts';
import { seedSiteWork, WORK_OF } from '../installation/site-work.ts';
import { addPlan, REQUIRED_VISITS } from '../planner/visit-plans.ts';

type Form = keyof typeof FORM_STEPS;

const BEYOND_CLOSURE = ['IN_SERVICE', 'CLOSED', 'CLOSED_SERVICE'];

/** Gives a lead the files of its closure: a picture of each kind, and one document. */
export function seedClosureFiles(store: Store, lead: LeadInfo): void {
  const bytes = samplePdf([
    'QC checklist',
    `Site ${lead.SITE_ID}`,
    'All units are level, and the site is clean.',
  ]);
  const files: [typeof CLOSURE_IMAGES, string, SeedFile][] = [
    [CLOSURE_IMAGES, 'INSIDE', 'walnut-kitchen'],
    [CLOSURE_IMAGES, 'OUTSIDE', 'blue-kitchen'],
    [CLOSURE_IMAGES, 'WARRANTY_CARD', 'floor-plan'],
    [CLOSURE_DOCUMENTS, QC_CHECKLIST, { name: 'qc-checklist.pdf', bytes }],
  ];
  const taken = `${day(-2).replaceAll('-', '')}153000`;
  files.forEach(([{ title, page }, COMMENT_BODY, file], index) =>
    seedComment(store, lead, {
      COMMENT_TITLE: title,
      PAGE_TITLE: page,
      COMMENT_TYPE: 'SITE_CLOSURE',
      COMMENT_BODY,
      ATTACHMENT_URL: [seedFile(store, lead, file)],
      // The administrator build reads a document's type from the fifth key.
      KEYS: keysOf(lead, {
        UPLOADED_BY: lead.OWNER,
        STATUS: 'PENDING',
        ...(title === CLOSURE_IMAGES.title
          ? { IMAGE_TYPE: lead.SITE_TYPE }
          : { DOCUMENT_TYPE: COMMENT_BODY }),
      }),
      CREATE_TIMESTAMP: `${taken}${index + 1}`,
    }),
  );
}

/** Adds an installed lead, on which none of the closing work is done. */
export function seedInstalledSite(store: Store, fields: Partial<LeadInfo> = {}): LeadInfo {
  const lead = seedLead(store, { CURRENT_STAGE: 'SITE_CLOSURE', INSTALLATION_PHASE: '', ...fields });
  seedSiteWork(store, lead, WORK_OF.phaseTwo);
  seedPastCarpenterVisit(store, lead);
  return lead;
}

/** Adds a lead in site closure that has its date, visits and files, and these forms: by default all three. */
export function seedClosableSite(
  store: Store,
  fields: Partial<LeadInfo> = {},
  forms: Form[] = ['jobCompletion', 'qc', 'jobCard'],
): LeadInfo {
  const lead = seedInstalledSite(store, { ...closingOn(day(3)), ...fields });
  seedClosureFiles(store, lead);
  for (const form of forms) store.history.push({ ...lead, LAST_UPDATE_ACTIVITY: FORM_STEPS[form] });
  if (forms.includes('jobCard')) seedJobForms(store, lead);
  const when = day(-15 - (Number(lead.SITE_ID) % 10));
  addPlan(store, {
    SITE_ID: lead.SITE_ID,
    SUPERVISOR_ID: 'P1002',
    CREATED_BY: 'P1002',
    VISIT_TYPE: 'SITE_VISIT',
    SUPERVISOR_VISIT_REASON: REQUIRED_VISITS.join(','),
    CARPENTER_VISIT_DONE: [
      {
        CARPENTER_ASSIGNED: '',
        HELPER_ASSIGNED: '',
        VISIT_DATE_FROM: when,
        VISIT_DATE_TO: when,
        ...HALF_DAYS['Full Day'],
      },
    ],
  });
  return lead;
}

export const closureSeed: Area = {
  seed(store) {
    seedInstalledSite(store, { PROJECT_TYPE: 'Small Order' });
    seedClosableSite(store);
    seedClosableSite(store, {}, ['jobCompletion', 'qc']);
    seedInstalledSite(store);

    const closed = store.leads.filter((lead) => BEYOND_CLOSURE.includes(lead.CURRENT_STAGE));
    for (const lead of closed) seedClosureFiles(store, lead);
    const own = (stage: string) =>
      closed.filter((lead) => lead.CURRENT_STAGE === stage && lead.AGENT_CODE === 'DL001');
    // Only the first lead in service has had a carpenter. The others can be used to plan one.
    for (const lead of own('IN_SERVICE').slice(0, 1)) seedPastCarpenterVisit(store, lead);
    for (const { SITE_ID } of own('CLOSED').slice(0, 1))
      store.favourites.push({ userId: 'P1002', siteId: SITE_ID });
  },
};
