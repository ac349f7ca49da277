import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { StoredLinks } from '../../files/stored-links';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted, type ApiResponse } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { LeadChanges } from '../leads/lead-changes';
import {
  BLANK_PAYMENT,
  type CollectedPayment,
  paymentChange,
  type PaymentReceiptRequest,
  type PaymentTarget,
  type SitePaymentUpdate,
} from './payment';

@Injectable({ providedIn: 'root' })
export class SitePayments {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly links = inject(StoredLinks);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly changes = inject(LeadChanges);

  /** Without a payment it declares that nothing was collected. Rejects when the record is refused. */
  async updateSitePayment(target: PaymentTarget, payment?: CollectedPayment): Promise<ApiResponse> {
    const { utrNo, bankName, paymentDate, amount } = payment ?? BLANK_PAYMENT;
    const body: SitePaymentUpdate = {
      SITE_ID: target.leadId,
      UTR_NUMBER: utrNo,
      BANK_NAME: bankName,
      PAYMENT_DATE: paymentDate,
      MONEY_RECEIVED: amount,
      MONEY_COLLECTED: payment ? 'YES' : 'NO',
      AGENT_CODE: target.dealerCode,
      USER_ID: this.user.USERNAME(),
      CURRENT_STAGE: target.currentStage,
    };
    const reply = accepted(await this.http.putMethod(ApiEndpoints.updateSitePayment, body));
    this.changes.stored(paymentChange(body));
    return reply;
  }

  /** Has the receipt made and opens it, or says why there is none. */
  async generateReceipt(request: PaymentReceiptRequest): Promise<void> {
    try {
      const reply = await this.loader.during(
        this.http.postMethod<string>(ApiEndpoints.generateReceipt, request),
      );
      const link = accepted(reply)?.USER_DATA;
      if (link) await this.links.openFile(link);
      else this.toasts.showToast('No receipt was made. Please try again later.');
    } catch (failure) {
      this.toasts.showFailure(failure);
    }
  }
}
