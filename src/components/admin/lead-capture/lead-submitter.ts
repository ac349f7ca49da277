import { inject } from '@angular/core';
import { olderSubmitter, type OlderStep } from '@services/admin/requests/older-submitter';
import { errorText } from '@services/admin/requests/record-then-step';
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
      confirm: () => dialogs.confirm('Do you want submit this lead ?'),
      send,
      failed: (failure) => failure instanceof AlreadyTold || dialogs.failureAlert(errorText(failure)),
      success: 'Lead has been captured successfully',
      successButton: 'Ok',
      done,
    });
}
