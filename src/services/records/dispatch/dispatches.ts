import { inject, Injectable } from '@angular/core';
import { AppEvents, onAppEvent } from '../../events/app-events';
import { screenShowing } from '../../navigation/screen-hooks';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted, type ApiResponse, rows } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { PaymentRecords } from '../book-kitchen/payment-records';
import type { LeadInfo } from '../lead';
import type { DispatchInstruction, DispatchInstructionOneRecord } from './dispatch-instruction';
import { deliveryFilter, type StoredDelivery, type TakeDeliveryRecord } from './take-delivery';

/**
 * A site's dispatch instructions and its deliveries. Every operation rejects when it is refused, the reads
 * too: what is taken for missing gets stored a second time.
 */
@Injectable({ providedIn: 'root' })
export class Dispatches {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly payments = inject(PaymentRecords);
  private readonly events = inject(AppEvents);

  /** Writes it onto the site's 30% payment row. */
  addInstruction(
    lead: LeadInfo,
    rowId: number | undefined,
    instruction: DispatchInstruction,
  ): Promise<ApiResponse> {
    return this.store(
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
    const path = ApiEndpoints.DispatchAddOne(siteId);
    return rows(accepted(await this.http.getMethod<DispatchInstructionOneRecord[]>(path)))[0];
  }

  addInstructionOne(lead: LeadInfo, instruction: DispatchInstruction): Promise<ApiResponse> {
    const dealer = this.user.DEALER_DATA().find(({ DEALER_CODE }) => DEALER_CODE === lead.AGENT_CODE);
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
    return this.store(this.http.postMethod(ApiEndpoints.DispatchAddOne(), record));
  }

  /** The latest delivery, if one was taken. */
  async getDispatchInfo(siteId: string): Promise<StoredDelivery | undefined> {
    const reply = await this.http.postMethod<StoredDelivery[]>(
      ApiEndpoints.getDispatch,
      deliveryFilter(siteId),
    );
    return rows(accepted(reply)).at(-1);
  }

  takeDelivery(record: TakeDeliveryRecord): Promise<ApiResponse> {
    return this.store(this.http.postMethod(ApiEndpoints.createDispatch, record));
  }

  private async store(write: Promise<ApiResponse>): Promise<ApiResponse> {
    const reply = accepted(await write);
    this.events.publish('dispatchRecordStored');
    return reply;
  }
}

/**
 * A form can be left while it is being saved. The screen that shows by then has read "not done", and would open
 * the form a second time. One that is covered reads anew anyway when it is entered again.
 */
export function onLateDispatchRecord(readAgain: () => unknown): void {
  const isShowing = screenShowing();
  onAppEvent('dispatchRecordStored', () => isShowing() && readAgain());
}
