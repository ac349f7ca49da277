import { inject } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { confirmed, describeFailure } from '@services/requests/replies';
/** Sends the plan of a screen, and closes that screen once it is stored. Create it in the screen's class. */
export class PlanSender {
    dialogs = inject(Dialogs);
    submit = submitter();
    back = screenCloser();
    /** The planning service words its reasons like "Carpenter_is_already_booked". */
    tellFailure = (failure) => this.dialogs.failureAlert(describeFailure(failure).replaceAll('_', ' '));
    /** Whether a plan is on its way already. */
    resume() {
        return this.submit.resume();
    }
    async send(store, tellSuccess) {
        await this.submit({
            send: async () => confirmed(await store()),
            failed: this.tellFailure,
            done: () => tellSuccess().then(this.back),
        });
    }
}
