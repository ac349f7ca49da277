import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { type Check, firstFailure } from '../feedback/submitter';

/** Checks outside a `submitter()`. Each method tells the first that fails, and gives whether all hold. */
@Injectable({ providedIn: 'root' })
export class CheckAlerts {
  static readonly isOfEachView = true;

  private readonly dialogs = inject(Dialogs);

  /** For the gates of a step: the message is the alert's title. */
  passes(checks: readonly Check[]): boolean {
    const message = firstFailure(checks);
    if (message) void this.dialogs.notice(message);
    return !message;
  }

  /** For what is typed about a carpenter: the message stands below "Alert". */
  entriesPass(checks: readonly Check[]): boolean {
    const message = firstFailure(checks);
    if (message) void this.dialogs.notice('Alert', message, 'Ok');
    return !message;
  }
}
