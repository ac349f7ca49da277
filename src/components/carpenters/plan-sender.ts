import { inject } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { AlreadyTold } from '@services/feedback/toasts';
import { screenCloser } from '@services/navigation/screen-hooks';
import { type ApiResponse, confirmed, describeFailure } from '@services/requests/replies';
import { submitter } from '@services/writes/submitter';

/** Sends a screen's plan, and closes the screen once that is stored. Create it in the screen's class. */
export class PlanSender {
  private readonly dialogs = inject(Dialogs);
  private readonly submit = submitter();
  private readonly back = screenCloser();

  /** Says why a plan was refused. The service writes reasons like "Carpenter_is_already_booked". */
  readonly tellFailure = (failure: unknown) =>
    failure instanceof AlreadyTold ||
    this.dialogs.failureAlert(describeFailure(failure).replaceAll('_', ' '));

  /** Whether a plan is being sent. If so, the loader shows again, and a second tap should do nothing. */
  resume(): boolean {
    return this.submit.resume();
  }

  async send(store: () => Promise<ApiResponse>, tellSuccess: () => Promise<unknown>): Promise<void> {
    await this.submit({
      send: async () => confirmed(await store()),
      failed: this.tellFailure,
      done: () => tellSuccess().then(this.back),
    });
  }
}
