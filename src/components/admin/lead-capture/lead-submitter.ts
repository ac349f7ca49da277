import { inject } from '@angular/core';
import { failureMessage } from '@services/admin/requests/older-request';
import { olderSubmitter, type OlderStep } from '@services/admin/requests/older-submitter';
import { Dialogs } from '@services/feedback/dialogs';
import { AlreadyTold } from '@services/feedback/toasts';

export const CREATING_LEAD = { loader: 'Creating Lead...' };

/** Sends one of the forms that capture a lead, with their question and their panels for success and failure. */
export function leadSubmitter() {
  const submit = olderSubmitter();
  const dialogs = inject(Dialogs);

  return ({ checks, send, done }: Required<Pick<OlderStep<unknown>, 'checks' | 'send' | 'done'>>) =>
    submit({
      checks,
      confirm: () =>
        dialogs.open({
          message: 'Do you want submit this lead ?',
          buttons: [
            { text: 'No', result: false },
            { text: 'Yes', result: true },
          ],
        }),
      send,
      failed: (failure) =>
        failure instanceof AlreadyTold || dialogs.failureAlert(`ERROR : ${failureMessage(failure, 'reply')}`),
      done: async (reply) => {
        const message = 'Lead has been captured successfully';
        await dialogs.open({ tick: true, message, buttons: [{ text: 'Ok' }], backdropDismiss: false });
        await done(reply);
      },
    });
}
