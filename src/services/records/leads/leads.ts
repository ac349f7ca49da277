import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { separteKeyValuePair } from '../../requests/param-value';
import { holds, list } from '../../requests/reader';
import {
  accepted,
  type ApiResponse,
  confirmed,
  isRefusal,
  nonEmpty,
  succeeded,
} from '../../requests/replies';
import type { Turn } from '../../requests/write-path';
import { UserService } from '../../session/user.service';
import { Changes, LEADS } from '../../writes/changes';
import { Doubts } from '../../writes/doubts';
import { JustRead } from '../../writes/just-read';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from './lead';
import { lead as leadReader } from './lead-reader';
import type { LeadUpdateRequest } from './lead-update';
import { type RestsOn, whyMoved } from './place';
import { SiteHistory } from './site-history';
import { changeBy, isStepStored } from './stored-step';
import { type HandOver, workflowRecord } from './workflow-record';

/** How a step is sent: mostly by POST, for some hand-overs by PUT, for RM users to a path of their own. */
export type UpdateChannel = 'post' | 'put' | 'rm';

/** How a step is sent, and what it rests on. */
export interface StepRules {
  channel?: UpdateChannel;
  /** What must still be as the user saw it: by default the lead's stage, its phase and who has it. */
  restsOn?: RestsOn;
  /**
   * Checks right before the step is sent whether anything beside the lead forbids it, such as its history or
   * its finalized design. If so, gives the reason.
   */
  barredBy?: (lead: LeadInfo) => Promise<string | undefined>;
}

/** A lead as the user sees it. Some of the members that tell where it is can be missing. */
export type SeenLead = Partial<LeadInfo> & Pick<LeadInfo, 'SITE_ID' | 'AGENT_CODE'>;

/** Reads a single lead, and stores every step on one. Lists of leads come from `PagedLeads`. */
@Injectable({ providedIn: 'root' })
export class Leads {
  private readonly http = inject(HttpHelper);
  private readonly changes = inject(Changes);
  private readonly writes = inject(Writes);
  private readonly doubts = inject(Doubts);
  private readonly user = inject(UserService);
  private readonly history = inject(SiteHistory);
  private readonly justRead = new JustRead<LeadInfo>();

  /** Gives nothing when the service has no such lead, and rejects when the request fails. */
  loadLead(leadId: string, dealerCode: string): Promise<LeadInfo | undefined> {
    const request = separteKeyValuePair({ AGENT_CODE: dealerCode, SITE_ID: leadId });
    return this.changes.latest(leadId, async () => {
      const reply = await this.http.postMethod(ApiEndpoints.getLeadById, request);
      return succeeded(reply) ? answerOf(list(leadReader))(reply)[0] : undefined;
    });
  }

  /** As `loadLead`, for a caller that can't go on without the lead: also rejects when there is none. */
  async requireLead(leadId: string, dealerCode: string): Promise<LeadInfo> {
    const lead = await this.loadLead(leadId, dealerCode);
    if (!lead) throw new Error('The service has no such lead');
    return lead;
  }

  /**
   * Stores a step on a lead: `leads.step(lead, (lead) => siteVisitUpdate(lead, …))`. The service replaces the
   * whole record, so the update is made from the lead as it is stored by then. Rejects when the lead is no
   * longer where the user has `seen` it. Resolves with the lead after the step.
   */
  step(
    seen: LeadInfo,
    updateOf: (lead: LeadInfo) => LeadUpdateRequest,
    rules: StepRules = {},
  ): Promise<LeadInfo> {
    return this.change(seen, updateOf, (update, turn) => this.send(update, rules.channel, turn), rules);
  }

  /**
   * Passes a lead between the designer, the desks and their members:
   * `leads.handOver(lead, { activity: 'DC_REFER_BACK', reason })`.
   */
  handOver(seen: LeadInfo, step: HandOver, rules?: StepRules): Promise<LeadInfo> {
    return this.change(
      seen,
      (lead) => ({ ...workflowRecord(lead, step, this.user.USERNAME()) }),
      (record, turn) => this.http.postMethod(ApiEndpoints.createWorkFlow, record, turn),
      rules,
    );
  }

  /** As `step`, but with a request of its own, which `send` makes. */
  change(
    seen: LeadInfo,
    updateOf: (lead: LeadInfo) => LeadUpdateRequest,
    send: (update: LeadUpdateRequest, turn: Turn) => Promise<unknown>,
    { restsOn, barredBy }: StepRules = {},
  ): Promise<LeadInfo> {
    const entered = updateOf(seen);
    return this.writes.write(seen.SITE_ID, {
      kind: 'lead',
      entries: changeBy(leadReader, entered, seen),
      another: 'replaces',
      before: async () => {
        const [lead, reason] = await Promise.all([
          this.stillWhere(seen, restsOn, entered['LAST_UPDATE_ACTIVITY']),
          barredBy?.(seen),
        ]);
        if (reason) this.changes.turnDown(reason, seen.SITE_ID, LEADS);
        return { lead, update: updateOf(lead) };
      },
      send: async (turn, { lead, update }) => {
        accepted(nonEmpty(await send(update, turn)));
        return { ...lead, ...update };
      },
      find: async ({ lead: before, update }) => {
        const now = await this.requireLead(seen.SITE_ID, seen.AGENT_CODE);
        const found = await isStepStored(leadReader, update, before, now, () => this.history.stepsOf(before));
        // The same as after an answer. What others have changed since, the screens read by themselves.
        return found === true ? { ...before, ...update } : found;
      },
      outcome: ({ update }) => update,
    });
  }

  /**
   * Reads the lead right before a write. Rejects when it is no longer where the user has `seen` it, and has
   * the screens read it again. `activity` names the step that the write belongs to.
   */
  async stillWhere(seen: SeenLead, restsOn?: RestsOn, activity?: unknown): Promise<LeadInfo> {
    const { SITE_ID, AGENT_CODE } = seen;
    const lead = await this.justRead.of(
      seen,
      () => this.requireLead(SITE_ID, AGENT_CODE),
      restsOn?.length === 0,
    );
    const reason = whyMoved(seen, lead, this.user.USERNAME(), restsOn, activity);
    return reason ? this.changes.turnDown(reason, seen.SITE_ID, LEADS) : lead;
  }

  /**
   * Whether an earlier try of a step, which got no answer, may have moved the lead. Then skip what precedes
   * the step, such as a design's lock. Rejects if somebody else has moved the lead.
   */
  async mayHaveGone(seen: SeenLead): Promise<boolean> {
    const isInDoubt = !!this.doubts.of('lead', seen.SITE_ID);
    try {
      await this.stillWhere(seen);
      return false;
    } catch (failure) {
      if (isInDoubt && isRefusal(failure)) return true;
      throw failure;
    }
  }

  /** Gives a lead a new target date. */
  setTarget(
    seen: LeadInfo,
    TARGET_SLA_DATE: string,
    TARGET_SLA_REMARKS: string,
    SLA_TYPE: 'TARGET_SLA' | 'UNPLANNED_TARGET_SLA',
  ): Promise<LeadInfo> {
    const target = { TARGET_SLA_DATE, TARGET_SLA_REMARKS };
    return this.change(
      seen,
      ({ SITE_ID, CURRENT_STAGE }) => ({ SITE_ID, ...target, CURRENT_STAGE, SLA_TYPE }),
      async (update, turn) => confirmed(await this.http.putMethod(ApiEndpoints.updateLeadInfo, update, turn)),
      { restsOn: ['stage'] },
    );
  }

  /**
   * Stores details that an update of the whole lead doesn't contain. Rejects unless the service confirms
   * them. `outcomeOf` gives what the lead holds afterwards, if that is more than the details.
   */
  updateDetails(
    seen: LeadInfo,
    SERVICE_TYPE: string,
    detailsOf: (lead: LeadInfo) => object,
    outcomeOf = detailsOf,
  ): Promise<ApiResponse> {
    const { SITE_ID, AGENT_CODE } = seen;
    return this.writes.write<ApiResponse, LeadInfo>(SITE_ID, {
      kind: SERVICE_TYPE,
      entries: detailsOf(seen),
      another: 'replaces',
      before: () => this.stillWhere(seen),
      send: async (turn, lead) => {
        const request = { SITE_ID, ...detailsOf(lead), SERVICE_TYPE };
        return confirmed(await this.http.postMethod(ApiEndpoints.updateLeadDetails, request, turn));
      },
      find: async (before) =>
        holds(leadReader, await this.requireLead(SITE_ID, AGENT_CODE), outcomeOf(before)),
      outcome: () => ({ SITE_ID }),
    });
  }

  private send(
    body: LeadUpdateRequest,
    channel: UpdateChannel | undefined,
    turn: Turn,
  ): Promise<ApiResponse> {
    if (channel === 'put') return this.http.putMethod(ApiEndpoints.testUpdate, body, turn);
    const path = channel === 'rm' ? ApiEndpoints.updateRMLead : ApiEndpoints.updateLeadInfo;
    return this.http.postMethod(path, body, turn);
  }
}
