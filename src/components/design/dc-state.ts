import { inject, Injectable } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import { SiteHistory } from '@services/records/leads/site-history';

export const PENDING_WITH_DC = 'Site is pending with DC.You cannot make any changes now.';

/** The states of a lead with the design centre, each by the activity that leads to it. */
const DC_STATES = {
  DC_APPROVED: 'DC APPROVED',
  QUERIES: 'QUERY RAISED BY DC',
  DC_REFER_BACK: 'REFERRED BACK BY DC',
  BY_PASS_DC: 'BYPASS DC DONE',
  DC_VALIDATION: 'SUBMITTED TO DC',
} as const;

/** Where a lead stands with the design centre; empty when it never went there. */
export type DcState = (typeof DC_STATES)[keyof typeof DC_STATES] | '';

export type DcForm = 'DcValidationPage' | 'BypassDcPage';

/** The latest activity of the design centre decides, whatever else was saved after it. */
export function dcStateOf(designHistory: readonly Pick<LeadInfo, 'LAST_UPDATE_ACTIVITY'>[]): DcState {
  const states = new Map<string | undefined, DcState>(Object.entries(DC_STATES));
  return designHistory.flatMap((step) => states.get(step?.LAST_UPDATE_ACTIVITY) ?? []).at(-1) ?? '';
}

/** Whether the kitchen can be booked. While the state isn't known, it can't. */
export const isValidationCompleted = (state: DcState | undefined) =>
  state === '' || state === 'DC APPROVED' || state === 'BYPASS DC DONE';

/** Why the form can't be used in this state; `undefined` if it can. */
export function dcRefusal(state: DcState | undefined, form: DcForm): string | undefined {
  if (state === 'BYPASS DC DONE') return 'Site is already updated as "Bypass DC done"';
  if (state !== 'DC APPROVED') return undefined;
  return form === 'DcValidationPage' ? 'Site is already approved by DC.' : 'Site is already approved by DC';
}

@Injectable({ providedIn: 'root' })
export class DcStates {
  private readonly history = inject(SiteHistory);

  async of(lead: LeadInfo): Promise<DcState> {
    return dcStateOf((await this.history.getSiteHistory(lead))['DESIGN'] ?? []);
  }

  /** Refuses a form's step if the design centre has got or settled the lead since the form was opened. */
  barring = (form: DcForm) => ({
    barredBy: async (lead: LeadInfo) => {
      const state = await this.of(lead);
      return state === 'SUBMITTED TO DC' ? PENDING_WITH_DC : dcRefusal(state, form);
    },
  });
}
