import type { SiteStep } from './site-update';

/** The activity that leads into each of the last four stages. */
const ACTIVITIES = {
  DISPATCH: 'INITIATE_DISPATCH',
  INSTALLATION: 'INITIATE_INSTALLATION',
  SITE_CLOSURE: 'INITIATE_SITE_CLOSURE',
  CLOSED: 'SITE_CLOSED',
};

/** The move into one of the last four stages: `sites.update(site, stageMove('CLOSED'))`. */
export function stageMove(CURRENT_STAGE: keyof typeof ACTIVITIES): SiteStep {
  return {
    activity: ACTIVITIES[CURRENT_STAGE],
    form: 'stage-move',
    agent: 'owner',
    values: 'held',
    sets: { CURRENT_STAGE },
    orEmpty: [
      'BOOK_KITCHEN_DATE',
      'TECH_SITE_CHECK_DATE',
      'LOST_REASON',
      ...(CURRENT_STAGE === 'DISPATCH' ? (['EXPECTED_CLOSURE_DATE'] as const) : []),
    ],
  };
}
