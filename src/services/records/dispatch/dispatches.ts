import { inject, Injectable } from '@angular/core';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { accepted, type ApiResponse } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import type { PaymentDetailsRecord } from '../book-kitchen/payment-details';
import { PaymentRecords } from '../book-kitchen/payment-records';
import type { LeadInfo } from '../leads/lead';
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

type Kind = 'instruction' | 'instructionOne' | 'delivery';

/**
 * A site's dispatch instructions and its deliveries. Every operation rejects when it is refused, the reads
 * too: what is taken for missing gets stored a second time.
 */
@Injectable({ providedIn: 'root' })
export class Dispatches {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly payments = inject(PaymentRecords);
  private readonly writes = new Map<string, Promise<unknown>>();

  /** The site's 30% payment row, which has an address once the instruction is written onto it. */
  async getInstructionRow(siteId: string): Promise<PaymentDetailsRecord | undefined> {
    await this.writeEnded('instruction', siteId);
    return (await this.payments.getPaymentInfo(siteId, '30%'))[0];
  }

  /** Writes it onto the site's 30% payment row. */
  addInstruction(
    lead: LeadInfo,
    rowId: number | undefined,
    instruction: DispatchInstruction,
  ): Promise<ApiResponse> {
    return this.store(
      'instruction',
      lead.SITE_ID,
      this.payments.write(lead, {
        ...instruction,
        ID: rowId,
        PAYMENT_VALUE: '30%',
        AMOUNT: '0',
        CLIENT_NAME: lead.CUSTOMER_NAME,
        CRM_ID: lead.CRM_LEAD_NUMBER,
        SO_NUMBER: lead.SO_NUMBER,
        DISPATCH_MEMO_DATE: lead.MEMO_DATE,
        DISPATCH_MEMO_NUMBER: lead.MEMO_NUMBER,
        CREATED_BY: '',
        UPDATED_BY: this.user.USERNAME(),
      }),
    );
  }

  async getDisatchInsOneInfo(siteId: string): Promise<DispatchInstructionOneRecord | undefined> {
    await this.writeEnded('instructionOne', siteId);
    const path = ApiEndpoints.DispatchAddOne(siteId);
    return (
      await this.http
        .getMethod(path)
        .then(answerOf(list(instructionOne)))
        .catch(noneIfNotFound)
    )[0];
  }

  addInstructionOne(lead: LeadInfo, instruction: DispatchInstruction): Promise<ApiResponse> {
    const dealer = this.user.dealerOf(lead.AGENT_CODE);
    const record: DispatchInstructionOneRecord = {
      ADDRESS: instruction.ADDRESS,
      ALTERNATE_CONTACT_NUMBER: instruction.ALTERNATE_CONTACT_NUMBER,
      CLIENT_NAME: lead.CUSTOMER_NAME,
      CREATED_BY: this.user.USERNAME(),
      CRM_ID: lead.CRM_LEAD_NUMBER,
      DEALER_NAME: dealer?.DEALER_NAME,
      DESIGNER_NAME: this.user.fullName(),
      LIFT_AVAILABILITY: instruction.LIFT_AVAILABILITY,
      MODE_OF_DISPATCH: instruction.MODE_OF_DISPATCH,
      REMARKS: instruction.REMARKS,
      SITE_ID: lead.SITE_ID,
      SO_NUMBER: lead.SO_NUMBER,
      UPDATED_BY: this.user.USERNAME(),
      PLANNED_DISPATCH_DATE: instruction.PLANNED_DISPATCH_DATE,
    };
    return this.store(
      'instructionOne',
      lead.SITE_ID,
      this.http.postMethod(ApiEndpoints.DispatchAddOne(), record),
    );
  }

  /** The latest delivery, if one was taken. */
  async getDispatchInfo(siteId: string): Promise<StoredDelivery | undefined> {
    await this.writeEnded('delivery', siteId);
    const reply = this.http.postMethod(ApiEndpoints.getDispatch, deliveryFilter(siteId));
    return (await reply.then(answerOf(list(storedDelivery))).catch(noneIfNotFound)).at(-1);
  }

  takeDelivery(record: TakeDeliveryRecord): Promise<ApiResponse> {
    return this.store('delivery', record.SITE_ID, this.http.postMethod(ApiEndpoints.createDispatch, record));
  }

  private store(kind: Kind, siteId: string, write: Promise<ApiResponse>): Promise<ApiResponse> {
    const key = this.keyOf(kind, siteId);
    const storing = write.then(accepted).finally(() => this.writes.delete(key));
    this.writes.set(key, storing);
    return storing;
  }

  /** A form can be left while it is being saved. Read before that has ended, it would be offered a second time. */
  private async writeEnded(kind: Kind, siteId: string): Promise<void> {
    await this.writes.get(this.keyOf(kind, siteId))?.catch(() => undefined);
  }

  private keyOf(kind: Kind, siteId: string): string {
    return `${kind} ${siteId} ${this.http.currentGeneration}`;
  }
}
