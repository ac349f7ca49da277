import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { CheckAlerts } from '../check-alerts';
import { olderSubmitter } from '../requests/older-submitter';
import { UPDATING_SITES } from './site-looks';
import { Sites } from './sites';
import { stageMove } from './stage-move';
/** Gives a detail the step behind its footer: the gates, the question, and the move into one of the last four stages. */
export function stageMover() {
    const sites = inject(Sites);
    const dialogs = inject(Dialogs);
    const alerts = inject(CheckAlerts);
    const submit = olderSubmitter();
    return async (site, { stage, gates, question, done }) => {
        if (!alerts.passes(gates))
            return false;
        return submit({
            confirm: () => dialogs.confirm(question),
            send: () => sites.update(site, stageMove(stage), UPDATING_SITES),
            done,
        });
    };
}
