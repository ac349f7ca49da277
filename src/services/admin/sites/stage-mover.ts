import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import type { Check } from '../../writes/submitter';
import { olderSubmitter } from '../requests/older-submitter';
import type { SiteRecord } from './site-record';
import type { SiteStep } from './site-update';
import { Sites } from './sites';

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
    body: 'stage-move',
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

export interface Move {
  stage: keyof typeof ACTIVITIES;
  /** The conditions for the move. The message of the first that fails is the title of an alert. */
  gates: () => readonly Check[];
  question: string;
  tell?: SiteStep['tell'];
  done: () => unknown;
}

export interface MovingDetail {
  site: () => SiteRecord;
  passes: (gates: Move['gates']) => Promise<boolean>;
}

/**
 * Gives the function behind the button in a detail's footer. It checks the gates, asks the question, and
 * moves the site into one of the last four stages.
 */
export function stageMover(): (detail: MovingDetail, move: Move) => Promise<unknown> {
  const sites = inject(Sites);
  const dialogs = inject(Dialogs);
  const submit = olderSubmitter();

  return async (detail, { stage, gates, question, tell, done }) => {
    if (!(await detail.passes(gates))) return false;
    return submit({
      confirm: () => dialogs.confirm(question),
      send: () => sites.update(detail.site(), { ...stageMove(stage), tell }),
      done,
    });
  };
}
