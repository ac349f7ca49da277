import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { type Check, firstFailure } from '../../feedback/submitter';
import { AlreadyTold } from '../../feedback/toasts';
import { errorText } from '../requests/record-then-step';

/** The errors of the planners' and the carpenters' screens. */
@Injectable({ providedIn: 'root' })
export class VisitPanels {
  private readonly dialogs = inject(Dialogs);

  async error(failure: unknown, shows: 'reply' | 'USER_DATA' = 'reply'): Promise<void> {
    if (failure instanceof AlreadyTold) return;
    await this.dialogs.failureAlert(errorText(failure, shows));
  }

  /** Says the first check that fails. */
  passes(checks: readonly Check[]): boolean {
    const message = firstFailure(checks);
    if (message) void this.dialogs.open({ title: 'Alert', message, buttons: [{ text: 'Ok' }] });
    return !message;
  }
}
