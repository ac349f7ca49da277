import { inject } from '@angular/core';
import { olderSubmitter, type OlderStep } from '@services/admin/requests/older-submitter';
import { Dialogs } from '@services/feedback/dialogs';

export const CREATING_LEAD = { loader: 'Creating Lead...' };

/** Gives the function that sends a new lead. It asks first, and shows an alert for success and failure. */
export function leadSubmitter() {
  const submit = olderSubmitter();
  const dialogs = inject(Dialogs);

  return ({ checks, send, done }: Required<Pick<OlderStep<unknown>, 'checks' | 'send' | 'done'>>) =>
    submit({
      checks,
      confirm: () => dialogs.confirm('Do you want submit this lead ?'),
      send,
      success: 'Lead has been captured successfully',
      done,
    });
}
