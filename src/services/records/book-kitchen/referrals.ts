import { inject, Injectable } from '@angular/core';
import { answerOrNone, single } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list, number, record, text, type ValueOf } from '../../requests/reader';
import { type ApiResponse, confirmed } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import type { LeadInfo } from '../leads/lead';
import { SingleRecords } from '../leads/single-records';

const referral = record({ REFERRAL_NAME: text, REFERRAL_NUMBER: text });

/** Somebody whom the customer recommends. */
export type Referral = ValueOf<typeof referral>;

const given = record({ TOTAL_REFERRAL_COUNT: number, BOOK_KITCHEN: list(referral) });

export const REFERRALS_CAPTURED = 'Referral Details Captured Successfully.';

@Injectable({ providedIn: 'root' })
export class Referrals {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly records = inject(SingleRecords);

  /** Reads the referrals that the customer gave when the kitchen was booked. Rejects when that fails. */
  async getCustomerReferral(lead: LeadInfo): Promise<{ count: number; entries: Referral[] }> {
    const { SITE_ID: siteId, CUST_ID: custId, AGENT_CODE: dealer_code, CURRENT_STAGE: currentStage } = lead;
    const path = ApiEndpoints.getCustomerReferral({ siteId, custId, dealer_code, currentStage });
    const [stored] = await answerOrNone(single(given), this.http.getMethod(path));
    return { count: stored?.TOTAL_REFERRAL_COUNT ?? 0, entries: stored?.BOOK_KITCHEN ?? [] };
  }

  /** Stores referrals. Rejects when the service refuses them, and when the booking has some already. */
  submitCustomerRefferal(
    lead: LeadInfo,
    dealer: { DEALER_CODE: string; DEALER_NAME: string },
    REFERRAL_DETAILS: Referral[],
  ): Promise<ApiResponse> {
    const record = {
      SITE_ID: lead.SITE_ID,
      CUST_ID: lead.CUST_ID,
      ...dealer,
      CURRENT_STAGE: lead.CURRENT_STAGE,
      EMAIL_ID: lead.EMAIL,
      SECONDARY_EMAIL_ID: lead.ALTERNATE_EMAIL,
      CUSTOMER_NAME: lead.CUSTOMER_NAME,
      SQ_NAME: lead.SQ_NAME,
      REFERRAL_DETAILS,
      CREATED_BY: this.user.USERNAME(),
    };
    const numbers = REFERRAL_DETAILS.map(({ REFERRAL_NUMBER }) => REFERRAL_NUMBER);
    // The service gives back only the referrals of the booking. Those of the closure are stored in addition.
    const isBooking = lead.CURRENT_STAGE === 'BOOK_KITCHEN';
    return this.records.add<Referral[]>(lead, {
      kind: 'referrals',
      entries: record,
      existing: async () => {
        if (!isBooking) return undefined;
        const { count, entries } = await this.getCustomerReferral(lead);
        return count ? entries : undefined;
      },
      send: async (turn) => confirmed(await this.http.postMethod(ApiEndpoints.submitReferrals, record, turn)),
      isOurs: isBooking
        ? (entries) => entries.every(({ REFERRAL_NUMBER }) => numbers.includes(REFERRAL_NUMBER))
        : undefined,
    });
  }
}
