import { VISIT_REASONS } from '../../../src/services/admin/planner/visit-reasons.ts';
import { FORM_STEPS } from '../../../src/services/records/closure/closure.ts';
import { type Area, type Handler, ok } from '../../area.ts';
import { day } from '../../dates.ts';
import { findLead } from '../../store/leads.ts';
import { type Store, table } from '../../store/store.ts';
import { seedClosureFiles } from '../closure/seed.ts';
import { jobCards, seedJobForms } from '../installation/job-forms.ts';
import { closingOn } from '../installation/seed.ts';
import { seedSiteWork, WORK_OF } from '../installation/site-work.ts';
import { seedSupervisorVisit } from './planner/seed.ts';
import type { StoredSite } from './sites/rows.ts';
import { seedNotification, seedSite, type SeedStep } from './sites/seed.ts';

/** The stored forms, by site. The checklist has another shape than the field app's, so it is kept apart. */
const completionForms = table(() => new Map<string, object>());
const checklists = table(() => new Map<string, object>());

const keepIn =
  (forms: typeof checklists): Handler =>
  ({ store, body }) => {
    forms(store).set(String((body as StoredSite).SITE_ID), body as object);
    return ok('Form saved');
  };

const DATE_STEP = 'EXPECTED_CLOSURE_DATE_UPDATE';

/**
 * Adds a site under installation on which the first `works` items are done. With `dated`, its expected
 * closure date has been entered in that stage.
 */
export function seedInstallingSite(store: Store, works: number, { dated = false } = {}): StoredSite {
  const site = seedSite(store, { CURRENT_STAGE: 'INSTALLATION', ...closingOn(day(9)) }, [
    { LAST_UPDATE_ACTIVITY: DATE_STEP, CURRENT_STAGE: 'DISPATCH', ...closingOn(day(6)) },
    'INITIATE_INSTALLATION',
    ...(dated ? [DATE_STEP] : []),
  ]);
  seedSiteWork(store, site, works);
  return site;
}

/** Adds a site in closure. Of the closing work, only the given `steps` are done. */
export function seedClosingSite(
  store: Store,
  fields: Partial<StoredSite> = {},
  steps: SeedStep[] = [],
): StoredSite {
  const site = seedSite(store, { CURRENT_STAGE: 'SITE_CLOSURE', ...closingOn(day(3)), ...fields }, [
    { LAST_UPDATE_ACTIVITY: DATE_STEP, CURRENT_STAGE: 'INSTALLATION', ...closingOn(day(-2)) },
    'INITIATE_SITE_CLOSURE',
    ...steps,
  ]);
  seedSiteWork(store, site, WORK_OF.all);
  return site;
}

/** Adds a site that passes all six checks before its closing. */
export function seedFinishedSite(store: Store, fields: Partial<StoredSite> = {}): StoredSite {
  const days = { JOB_COMPLETION_DATE_FORMATTED: day(-12), USABLE_DATE_FORMATTED: day(-13) };
  const steps = [DATE_STEP, FORM_STEPS.jobCompletion, FORM_STEPS.jobCard];
  const site = seedClosingSite(store, { ...days, ...fields }, steps);
  seedClosureFiles(store, site);
  seedJobForms(store, site);
  seedSupervisorVisit(store, site, VISIT_REASONS, { daysFromNow: -12, by: 'P1002' });
  return site;
}

export const adminClosure: Area = {
  operations: {
    'POST /api/main/CREATE_JC_FORM': keepIn(completionForms),
    'POST /api/main/CREATE_QC_FORM': keepIn(checklists),

    // The field app reads this job card too, and expects its days with dashes.
    'POST /api/main/CREATE_IJC_FORM': ({ store, body }) => {
      const card = Object.fromEntries(
        Object.entries(body as Record<string, unknown>).map(([member, value]) => [
          member,
          member.endsWith('_DATE') ? String(value).replaceAll('/', '-') : String(value),
        ]),
      );
      jobCards(store).set(String(card.SITE_ID), card);
      Object.assign(findLead(store, card.SITE_ID) ?? {}, {
        JOB_COMPLETION_DATE_FORMATTED: card.JOB_COMPLETION_DATE?.slice(0, 10),
        USABLE_DATE_FORMATTED: card.USABLE_DATE?.slice(0, 10),
      });
      return ok('Form saved');
    },
  },

  seed(store) {
    const sites = [
      seedInstallingSite(store, WORK_OF.all / 2),
      seedClosingSite(store),
      seedFinishedSite(store),
    ];
    for (const site of sites) seedNotification(store, site, 'SUPERVISOR');
  },
};
