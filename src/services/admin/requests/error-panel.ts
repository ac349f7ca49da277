import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { AlreadyTold } from '../../feedback/toasts';
import { failureMessage, refusalOf } from './older-request';

/** Tells the failure of a request that has no alert of its own: "ERROR : " and the reply, or why none came. */
@Injectable({ providedIn: 'root' })
export class ErrorPanel {
  private readonly dialogs = inject(Dialogs);

  /** Says nothing of a failure that has been told. */
  async show(failure: unknown, shows: 'reply' | 'USER_DATA' = 'reply'): Promise<void> {
    if (failure instanceof AlreadyTold) return;
    await this.dialogs.failureAlert((refusalOf(failure) ? 'ERROR : ' : '') + failureMessage(failure, shows));
  }

  /** Shows it, and ends the step with `AlreadyTold`. */
  reject(failure: unknown): never {
    void this.show(failure);
    throw new AlreadyTold('The request failed', { cause: failure });
  }
}
