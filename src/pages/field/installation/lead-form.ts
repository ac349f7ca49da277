import { inject, type Signal, signal } from '@angular/core';
import { type Once, type Step, submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { installationUpdate } from '@services/records/installation/installation-update';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { LoadedLead } from '@components/leads/loaded-lead';
import { UserService } from '@services/session/user.service';

export const SUBMIT_QUESTION = 'Are you sure you want to submit the form?';

interface FormStep extends Pick<Step<unknown>, 'confirm' | 'success'> {
  /** The step that tells the closure detail that the form is done. */
  activity: string;
  store: (lead: LeadInfo) => Promise<unknown>;
  /** Further writes. They go before the step, after which the form can't be opened again. */
  attach?: (lead: LeadInfo, once: Once) => Promise<unknown>;
}

/** A form of a finished job: it is stored, and then its step is named on the lead. Create it in the screen's class. */
export class LeadForm {
  private readonly leads = inject(Leads);
  private readonly user = inject(UserService);
  private readonly send = submitter();
  private readonly back = screenCloser();
  private readonly stored = signal(false);

  readonly leadInfo: LoadedLead;
  /** A stored form stands and can't be changed: a retry sends only what is missing. */
  readonly isStored = this.stored.asReadonly();

  constructor(leadId: Signal<string>, dealerCode: Signal<string>) {
    this.leadInfo = new LoadedLead(leadId, dealerCode);
  }

  async submit({ activity, store, attach, ...texts }: FormStep): Promise<void> {
    const lead = this.leadInfo.lead();
    if (!lead) return;
    await this.send({
      ...texts,
      checks: [[!this.leadInfo.hasMoved(), "This lead has moved on and can't be changed here."]],
      send: async (once) => {
        await once('form', () => store(lead));
        this.stored.set(true);
        await attach?.(lead, once);
        return this.leads.step(lead, (current) =>
          installationUpdate(current, this.user.USERNAME(), { LAST_UPDATE_ACTIVITY: activity }),
        );
      },
      done: this.back,
    });
  }
}
