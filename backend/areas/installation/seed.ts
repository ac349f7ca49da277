import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import type { Area } from '../../area.ts';
import { day } from '../../dates.ts';
import { seedLead } from '../../seed/leads.ts';
import type { Store } from '../../store/store.ts';
import { addPlan } from '../planner/visit-plans.ts';
import { seedJobForms } from './job-forms.ts';
import { seedReadiness } from './readiness.ts';
import { seedSiteWork, WORK_OF } from './site-work.ts';

const FINISHED = ['SITE_CLOSURE', 'IN_SERVICE', 'CLOSED', 'CLOSED_SERVICE'];

export const closingOn = (date: string): Partial<LeadInfo> => ({
  EXPECTED_CLOSURE_DATE: date,
  EXPECTED_CLOSURE_DATE_FORMATTED: date,
});

/** Gives a lead a visit of a carpenter and his helper, which took a whole day some weeks ago. */
export function seedPastCarpenterVisit(store: Store, { SITE_ID }: LeadInfo): void {
  const when = day(-14 - (Number(SITE_ID) % 30));
  addPlan(store, {
    SITE_ID,
    SUPERVISOR_ID: 'P1002',
    CREATED_BY: 'P1002',
    CARPENTER_ID: 301,
    VISIT_TYPE: 'CARPENTER_VISIT',
    SUPERVISOR_VISIT_REASON: '',
    CARPENTER_VISIT_DONE: [
      {
        CARPENTER_ASSIGNED: 'Ramesh Suthar',
        HELPER_ASSIGNED: 'Mukesh Jangid',
        CARPENTER_VISIT_REASON: 'Installation Phase 2',
        VISIT_DATE_FROM: when,
        VISIT_DATE_TO: when,
        VISIT_TIME_FROM: '09:00:00',
        VISIT_TIME_TO: '18:00:00',
      },
    ],
  });
}

/** Gives a lead the forms, works and visits that it needed to get into its stage. */
function seedWhatIsDone(store: Store, lead: LeadInfo): void {
  const { CURRENT_STAGE: stage, INSTALLATION_PHASE: phase } = lead;
  if (stage === 'DISPATCH' || phase) seedReadiness(store, lead, { evidence: Number(lead.SITE_ID) % 2 === 1 });
  if (FINISHED.includes(stage)) seedSiteWork(store, lead, WORK_OF.phaseTwo);
  else if (phase === 'INSTALLATION_PHASE_2') seedSiteWork(store, lead, WORK_OF.phaseOne);
  if (stage === 'SITE_CLOSURE') seedPastCarpenterVisit(store, lead);
  else if (FINISHED.includes(stage)) seedJobForms(store, lead);
  if (stage === 'SITE_CLOSURE' || phase === 'INSTALLATION_PHASE_2') Object.assign(lead, closingOn(day(8)));
}

export const installationSeed: Area = {
  seed(store) {
    const add = (fields: Partial<LeadInfo>) =>
      seedLead(store, { CURRENT_STAGE: 'INSTALLATION', PROJECT_TYPE: 'Modular Kitchen', ...fields });
    add({ PROJECT_TYPE: 'Civil' });
    add({ PROJECT_TYPE: 'Modular' });
    const readyForPhaseTwo = add(closingOn(day(12)));
    const readyForClosure = add({ INSTALLATION_PHASE: 'INSTALLATION_PHASE_2' });
    for (const lead of store.leads) seedWhatIsDone(store, lead);
    seedSiteWork(store, readyForPhaseTwo, WORK_OF.phaseOne);
    seedSiteWork(store, readyForClosure, WORK_OF.phaseTwo);

    // Every third site in closure has been there for more than ten days.
    const waiting = store.history.filter(
      (step) => step.CURRENT_STAGE === 'SITE_CLOSURE' && Number(step.SITE_ID) % 3 === 0,
    );
    for (const step of waiting)
      if (step.UPDATION_DATE?.startsWith(day())) step.UPDATION_DATE = `${day(-12)} 11:00:00`;
  },
};
