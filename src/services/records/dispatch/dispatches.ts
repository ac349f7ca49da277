import { inject, Injectable } from '@angular/core';
import { answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { asItCame, holds, list } from '../../requests/reader';
import type { ApiResponse } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { payment, type PaymentDetailsRecord } from '../book-kitchen/payment-details';
import { PaymentRecords } from '../book-kitchen/payment-records';
import type { LeadInfo } from '../leads/lead';
import { SingleRecords } from '../leads/single-records';
import {
  type DispatchInstruction,
  type DispatchInstructionOneRecord,
  instructionOne,
} from './dispatch-instruction';
import {
  deliveryFilter,
  type StoredDelivery,
  storedDelivery,
  type TakeDeliveryRecord,
} from './take-delivery';

/**
 * Reads and stores a site's dispatch instructions and its delivery, each of which it has only once. Reads
 * also reject when they are refused: a record that seems to be missing would be stored a second time.
 */
@Injectable({ providedIn: 'root' })
export class Dispatches {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly payments = inject(PaymentRecords);
  private readonly records = inject(SingleRecords);

  /** Reads the site's 30% payment row. It has an address once the dispatch instruction is stored in it. */
  async getInstructionRow(siteId: string): Promise<PaymentDetailsRecord | undefined> {
    return (await this.payments.getPaymentInfo(siteId, '30%'))[0];
  }

  /** Stores the dispatch instruction in the site's 30% payment row. */
  addInstruction(
    lead: LeadInfo,
    rowId: number | undefined,
    instruction: DispatchInstruction,
  ): Promise<ApiResponse> {
    const came = asItCame(lead);
    const record = {
      ...instruction,
      ID: rowId,
      PAYMENT_VALUE: '30%',
      AMOUNT: '0',
      CLIENT_NAME: came.CUSTOMER_NAME,
      CRM_ID: came.CRM_LEAD_NUMBER,
      SO_NUMBER: came.SO_NUMBER,
      DISPATCH_MEMO_DATE: came.MEMO_DATE,
      DISPATCH_MEMO_NUMBER: came.MEMO_NUMBER,
      CREATED_BY: '',
      UPDATED_BY: this.user.USERNAME(),
    };
    const checks = this.records.checks(lead, {
      existing: async () => {
        const row = await this.getInstructionRow(lead.SITE_ID);
        return row?.ADDRESS ? row : undefined;
      },
      isOurs: (row) => holds(payment, row, instruction),
    });
    return this.payments.write(lead, record, { kind: 'dispatch instruction', ...checks });
  }

  async getDisatchInsOneInfo(siteId: string): Promise<DispatchInstructionOneRecord | undefined> {
    const reply = this.http.getMethod(ApiEndpoints.DispatchAddOne(siteId));
    return (await answerOrNone(list(instructionOne), reply))[0];
  }

  addInstructionOne(lead: LeadInfo, instruction: DispatchInstruction): Promise<ApiResponse> {
    const dealer = this.user.dealerOf(lead.AGENT_CODE);
    const came = asItCame(lead);
    const record: DispatchInstructionOneRecord = {
      ADDRESS: instruction.ADDRESS,
      ALTERNATE_CONTACT_NUMBER: instruction.ALTERNATE_CONTACT_NUMBER,
      CLIENT_NAME: came.CUSTOMER_NAME,
      CREATED_BY: this.user.USERNAME(),
      CRM_ID: came.CRM_LEAD_NUMBER,
      DEALER_NAME: dealer?.DEALER_NAME,
      DESIGNER_NAME: this.user.fullName(),
      LIFT_AVAILABILITY: instruction.LIFT_AVAILABILITY,
      MODE_OF_DISPATCH: instruction.MODE_OF_DISPATCH,
      REMARKS: instruction.REMARKS,
      SITE_ID: lead.SITE_ID,
      SO_NUMBER: came.SO_NUMBER,
      UPDATED_BY: this.user.USERNAME(),
      PLANNED_DISPATCH_DATE: instruction.PLANNED_DISPATCH_DATE,
    };
    return this.records.add(lead, {
      kind: 'dispatch instruction 1',
      entries: record,
      existing: () => this.getDisatchInsOneInfo(lead.SITE_ID),
      send: (turn) => this.http.postMethod(ApiEndpoints.postDispatchOne, record, turn),
      isOurs: (stored) => holds(instructionOne, stored, instruction),
    });
  }

  /** Reads the latest delivery, if there is one. */
  async getDispatchInfo(siteId: string): Promise<StoredDelivery | undefined> {
    const reply = this.http.postMethod(ApiEndpoints.getDispatch, deliveryFilter(siteId));
    const last = (await answerOrNone(list(storedDelivery), reply)).at(-1);
    return last?.CREATED_AT === '' ? undefined : last;
  }

  takeDelivery(lead: LeadInfo, record: TakeDeliveryRecord): Promise<ApiResponse> {
    return this.records.add(lead, {
      kind: 'delivery',
      entries: record,
      existing: () => this.getDispatchInfo(lead.SITE_ID),
      send: (turn) => this.http.postMethod(ApiEndpoints.createDispatch, record, turn),
      isOurs: (stored) => holds(storedDelivery, stored, record),
    });
  }
}
