import { inject, Injectable } from '@angular/core';
import { answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { holds, text } from '../../requests/reader';
import { type ApiResponse, succeeded } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { type Write, Writes } from '../../writes/writes';
import type { Amount, LeadInfo } from '../leads/lead';
import type { SeenLead } from '../leads/leads';
import { SingleRecords } from '../leads/single-records';
import { SitePayments } from '../payments/site-payments';
import {
  EMPTY_PAYMENT_DETAILS,
  foundPayments,
  payment as paymentRow,
  PAYMENT_KINDS,
  type PaymentDetailsRecord,
  type PaymentKind,
  type PaymentShare,
} from './payment-details';

export const PAYMENT_CAPTURED = 'Payment Detail Captured Successfully.';

/** The members of a lead that its payment records contain. */
export type PaidSite = Pick<
  LeadInfo,
  'SITE_ID' | 'AGENT_CODE' | 'CUSTOMER_NAME' | 'CRM_LEAD_NUMBER' | 'SO_NUMBER'
>;

/** The parameters of the screens for the 70% and the 30% payment. */
export function sharePaymentParamsOf(lead: LeadInfo, from: 'customer' | 'dealer') {
  return {
    leadId: lead.SITE_ID,
    dealerCode: lead.AGENT_CODE,
    from,
    customerName: lead.CUSTOMER_NAME,
    soNumber: lead.SO_NUMBER,
    crmNumber: lead.CRM_LEAD_NUMBER,
    agentCode: lead.AGENT_CODE,
  };
}

/** Reads and stores the 70% and 30% payments of a site, and opens their receipts. */
@Injectable({ providedIn: 'root' })
export class PaymentRecords {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly receipts = inject(SitePayments);
  private readonly records = inject(SingleRecords);
  private readonly writes = inject(Writes);

  /**
   * Reads the stored payments of a share, of one kind or of all. Rejects when that fails, so an empty list
   * means that there are none.
   */
  getPaymentInfo(
    SITE_ID: string,
    PAYMENT_VALUE: PaymentShare,
    kind?: PaymentKind,
  ): Promise<PaymentDetailsRecord[]> {
    const filter = {
      ...EMPTY_PAYMENT_DETAILS,
      SITE_ID,
      PAYMENT_VALUE,
      TYPE_OF_PAYMENT: kind ?? '',
      CLIENT_ADDRESS: '',
    };
    return answerOrNone(foundPayments, this.http.postMethod(ApiEndpoints.getPaymentDetail, filter));
  }

  /**
   * Stores a new payment. Its `day` is "YYYY-MM-DD" or empty. Rejects when the service refuses it, when there
   * is one already, and when the lead is no longer where it was `seen`.
   */
  createPayment(
    site: PaidSite,
    kind: PaymentKind,
    day: string,
    fields: Partial<PaymentDetailsRecord> & { AMOUNT: Amount },
    seen: SeenLead = site,
  ): Promise<ApiResponse> {
    const entries = { TYPE_OF_PAYMENT: kind, CHEQUE_DATE: day && `${day} 00:00:00`, ...fields };
    const payment = { ...PAYMENT_KINDS[kind], ...entries };
    return this.write(site, payment, {
      kind: `payment of ${kind}`,
      ...this.records.checks(seen, {
        existing: async () => {
          const rows = await this.paymentsLike(site.SITE_ID, kind);
          return rows.length ? rows : undefined;
        },
        isOurs: (rows) => rows.some((row) => holds(paymentRow, row, entries)),
      }),
    });
  }

  /**
   * Reads the stored payments that rule out another one of this kind. A site has only one 30% payment, from
   * the customer or from the dealer.
   */
  paymentsLike(siteId: string, kind: PaymentKind): Promise<PaymentDetailsRecord[]> {
    const share = PAYMENT_KINDS[kind].PAYMENT_VALUE;
    return this.getPaymentInfo(siteId, share, share === '70%' ? kind : undefined);
  }

  /**
   * Stores a whole payment record: the given fields, what the lead and the user tell, and the rest empty.
   * With the `ID` of a stored row, it replaces that row.
   */
  write(
    site: PaidSite,
    fields: Partial<PaymentDetailsRecord>,
    how: Pick<Write<ApiResponse, unknown>, 'kind' | 'before' | 'find'>,
  ): Promise<ApiResponse> {
    const dealer = this.user.dealerOf(site.AGENT_CODE);
    const record = {
      ...EMPTY_PAYMENT_DETAILS,
      SITE_ID: site.SITE_ID,
      CLIENT_NAME: site.CUSTOMER_NAME,
      CRM_ID: site.CRM_LEAD_NUMBER,
      SO_NUMBER: site.SO_NUMBER ?? '',
      CREATED_BY: this.user.USERNAME(),
      DESIGNER_NAME: this.user.fullName(),
      // Left out if the lead's dealer is not among the user's dealers.
      DEALER_NAME: dealer && (dealer.DEALER_NAME ?? ''),
      DISPATCH_MEMO_TIME: '00:00:00',
      PAN_NUMBER: '',
      ...fields,
    };
    return this.writes.write(site.SITE_ID, {
      ...how,
      entries: record,
      send: (turn) => this.http.postMethod(ApiEndpoints.createPayment, record, turn),
    });
  }

  /** Opens a payment's receipt. For the 30% payment, the service wants the request without its kind. */
  generateReceipt(SITE_ID: string, kind: PaymentKind): Promise<void> {
    const { PAYMENT_VALUE } = PAYMENT_KINDS[kind];
    const isLeg = PAYMENT_VALUE === '70%';
    return this.receipts.generateReceipt({
      SITE_ID,
      PAYMENT_VALUE,
      TYPE_OF_PAYMENT: isLeg ? kind : '',
      PAYMENT_TOWARDS_TYPE: isLeg ? '70_PAYMENT' : '30_PAYMENT',
    });
  }

  /** Gives the service's text about the dealer's balance, or an empty text. */
  async getOsCheck(siteId: string, agentCode: string): Promise<string> {
    const reply = await this.http.getMethod(ApiEndpoints.dealerOsCheck({ siteId, agentCode }));
    return (succeeded(reply) && text.read(reply?.USER_DATA)) || '';
  }
}
