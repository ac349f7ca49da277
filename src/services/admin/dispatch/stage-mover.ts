import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { type Check, firstFailure } from '../../feedback/submitter';
import { olderSubmitter } from '../requests/older-submitter';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';
import { stageMove, UPDATING_SITES } from './stage-move';

interface Move {
  stage: Parameters<typeof stageMove>[0];
  /** The first that fails is the title of an alert. */
  gates: readonly Check[];
  question: string;
  /** Gets the site as the move has left it. */
  done: (moved: SiteRecord) => unknown;
}

/** Gives a detail the step behind its footer: the gates, the question, and the move into one of the last four stages. */
export function stageMover(): (site: SiteRecord, move: Move) => Promise<unknown> {
  const sites = inject(Sites);
  const dialogs = inject(Dialogs);
  const submit = olderSubmitter();

  return (site, { stage, gates, question, done }) => {
    const missing = firstFailure(gates);
    if (missing) return dialogs.notice(missing);
    return submit({
      confirm: () => dialogs.confirm(question),
      send: () => sites.update(site, stageMove(stage), UPDATING_SITES),
      done,
    });
  };
}
