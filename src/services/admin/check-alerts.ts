import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { type Check, firstFailure } from '../feedback/submitter';

/** Checks of what is typed about a carpenter, outside a `submitter()`. */
@Injectable({ providedIn: 'root' })
export class CheckAlerts {
  static readonly isOfEachView = true;

  private readonly dialogs = inject(Dialogs);

  /** Tells the first that fails, and gives whether all hold. */
  entriesPass(checks: readonly Check[]): boolean {
    const message = firstFailure(checks);
    if (message) void this.dialogs.notice('Alert', message, 'Ok');
    return !message;
  }
}
