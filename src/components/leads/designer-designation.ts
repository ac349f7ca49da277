import { effect, inject, type Signal, signal, untracked } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import type { LeadInfo } from '@services/records/leads/lead';
import { failureText } from '@services/requests/replies';
import { UserDirectory } from '@services/session/user-directory';

/** Finds the designation under which a lead's last designer is notified. Create it in the screen's class. */
export class DesignerDesignation {
  private readonly users = inject(UserDirectory);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly found = signal('DESIGNER');

  /** The designation: "DESIGNER" until a lookup has answered. A failed lookup doesn't change it. */
  readonly sendToDesignation = this.found.asReadonly();
  /** Whether the last lookup has failed. */
  hasFailed = false;

  /** If it gets the screen's `lead`, it looks up that lead's designer after each load. */
  constructor(lead?: Signal<LeadInfo | undefined>) {
    if (lead)
      effect(() => {
        const designerId = lead()?.LAST_UPDATED_BY_DESIGNER;
        void untracked(() => this.fetchSendToDesignation(designerId));
      });
  }

  /** Looks up the lead's `LAST_UPDATED_BY_DESIGNER`; without an id it does nothing. Never rejects. */
  async fetchSendToDesignation(designerId: string | number | null | undefined): Promise<void> {
    if (!designerId) return;
    try {
      const designer = await this.users.getUserInfo(String(designerId));
      this.hasFailed = false;
      if (designer !== null) this.found.set(String(designer?.DESIGNATION || 'DESIGNER'));
    } catch (failure) {
      this.hasFailed = true;
      if (failureText(failure) !== 'Old app version')
        this.toasts.showFailure(failure, "This lead's designer could not be looked up.");
      else void this.dialogs.notice(undefined, 'Old app version detected, please update the app from store.');
    }
  }
}
