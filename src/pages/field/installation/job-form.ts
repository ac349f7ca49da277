import { computed, inject, type Signal, signal } from '@angular/core';
import type { Draft } from '@components/leads/draft';
import { LoadedLead } from '@components/leads/loaded-lead';
import { Dialogs } from '@services/feedback/dialogs';
import { screenCloser } from '@services/navigation/screen-hooks';
import { installationUpdate } from '@services/records/installation/installation-update';
import { CLOSURE_FORM } from '@services/records/installation/job-forms';
import type { LeadInfo } from '@services/records/leads/lead';
import { prefilled } from '@services/records/leads/lead-form';
import { Leads } from '@services/records/leads/leads';
import { SiteHistory } from '@services/records/leads/site-history';
import { failureText, RECORDED_MEANWHILE } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { isUnclear } from '@services/writes/doubts';
import type { Once } from '@services/writes/half-done';
import { SAVED_BEFORE } from '@services/writes/only-one';
import { Queues } from '@services/writes/queues';
import { type Step, submitter } from '@services/writes/submitter';
import { NotAgain } from '@services/writes/writes';

export const SUBMIT_QUESTION = 'Are you sure you want to submit the form?';

const MOVED_ON = "This lead has moved on and can't be changed here.";
const UNFINISHED =
  'The form is stored, but not all that belongs to it. Please submit it again to complete it.';

interface FormStep extends Pick<Step<unknown>, 'confirm' | 'success'> {
  /** The activity in the lead's history that tells the closure detail that the form is done. */
  activity: string;
  /** What was typed. If another form is already stored, that one counts, and the user is told. */
  entries: object;
  store: (lead: LeadInfo) => Promise<unknown>;
  /**
   * Further writes, such as those of files. They are sent before the lead is updated, as the form can't be
   * opened again after that.
   */
  attach?: (lead: LeadInfo, once: Once) => Promise<unknown>;
}

/**
 * A form about a finished job. First the form is stored, and then the lead is updated to say so. Create it in
 * the screen's class.
 */
export class JobForm {
  private readonly siteHistory = inject(SiteHistory);
  private readonly leads = inject(Leads);
  private readonly queues = inject(Queues);
  private readonly dialogs = inject(Dialogs);
  private readonly user = inject(UserService);
  private readonly send = submitter();
  private readonly back = screenCloser();
  private readonly stored = signal(false);

  readonly leadInfo: LoadedLead;
  readonly hasMovedOn = computed(() => this.leadInfo.hasMovedFrom(['SITE_CLOSURE']));
  /** Whether the form is locked. A stored form can't be changed, and a retry sends only what is missing. */
  readonly isLocked = computed(() => this.stored() || this.hasMovedOn());
  private readonly isUnfinished = signal(false);
  readonly notice = computed(() =>
    this.hasMovedOn() ? MOVED_ON : this.isUnfinished() ? UNFINISHED : undefined,
  );

  constructor(leadId: Signal<string>, dealerCode: Signal<string>) {
    this.leadInfo = new LoadedLead(leadId, dealerCode);
  }

  /** Gives the entries of the form, which `read` fills in from the lead. */
  draft<Entries extends object>(read: (lead: LeadInfo | undefined) => Entries): Draft<Entries>['entries'] {
    return this.leadInfo.draft(prefilled(read), { isLocked: this.isLocked }).entries;
  }

  /** For a form that asks a question before `submit`: whether it is already being sent. */
  resume(): boolean {
    return this.send.resume();
  }

  async submit({ activity, entries, store, attach, ...texts }: FormStep): Promise<void> {
    const lead = this.leadInfo.lead();
    if (!lead) return;
    const typed = JSON.stringify(entries);
    await this.send({
      ...texts,
      kind: activity,
      checks: [[!this.hasMovedOn(), MOVED_ON]],
      send: async (once) => {
        const storing = () =>
          store(lead).then(
            () => typed,
            (failure: unknown) => {
              if (!(failure instanceof NotAgain)) throw failure;
              return failure.isSame ? typed : '';
            },
          );
        let refusal: Error | undefined;
        const stored = await once('form', storing).catch(async (failure: unknown) => {
          refusal = await this.ofUnfinished(lead, activity, failure);
        });
        this.stored.set(!refusal);
        this.isUnfinished.set(true);
        await attach?.(lead, once);
        await this.nameStep(lead, activity);
        this.isUnfinished.set(false);
        // The form that was stored earlier is complete now. What is typed here was only sent if there are files to add.
        if (refusal && !attach) throw refusal;
        return stored === typed;
      },
      done: async (isAsTyped) => {
        if (!isAsTyped) await this.dialogs.failureAlert(SAVED_BEFORE);
        return this.back();
      },
    });
  }

  private nameStep(lead: LeadInfo, activity: string): Promise<LeadInfo> {
    return this.leads.step(
      lead,
      (current) => installationUpdate(current, this.user.USERNAME(), { LAST_UPDATE_ACTIVITY: activity }),
      { restsOn: CLOSURE_FORM },
    );
  }

  /**
   * Checks whether a form that is already there still lacks its files and the update of the lead. Nothing
   * else would add them, and the site could never be closed. If so, it gives the refusal of the new form.
   */
  private async ofUnfinished(lead: LeadInfo, activity: string, failure: unknown): Promise<Error> {
    // Without a clear answer the form may be stored, and its files must follow. So the next try is the same.
    this.stored.set(isUnclear(failure));
    if (failureText(failure) === RECORDED_MEANWHILE) {
      await this.queues.end(lead.SITE_ID);
      if (!(await this.siteHistory.names(lead, activity))) return failure as Error;
    }
    throw failure;
  }
}
