import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { StoredLinks } from '../../files/stored-links';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { holds, text } from '../../requests/reader';
import { accepted, type ApiResponse, RECORDED_MEANWHILE } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Changes } from '../../writes/changes';
import { Writes } from '../../writes/writes';
import type { Stage } from '../leads/lead';
import { lead as leadReader } from '../leads/lead-reader';
import { Leads } from '../leads/leads';
import {
  chargeOn,
  type CollectedPayment,
  paymentChange,
  type PaymentReceiptRequest,
  type PaymentTarget,
  sitePaymentUpdate,
} from './payment';

/** Stores the charges that are collected at a lead's stages, and opens their receipts. */
@Injectable({ providedIn: 'root' })
export class SitePayments {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly links = inject(StoredLinks);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);
  private readonly changes = inject(Changes);

  /**
   * Stores a payment or, without one, that nothing was collected. Rejects when it is refused, and when a
   * payment was stored meanwhile.
   */
  updateSitePayment(target: PaymentTarget, payment?: CollectedPayment): Promise<ApiResponse> {
    const body = sitePaymentUpdate(target, this.user.USERNAME(), payment);
    const outcome = paymentChange(body);
    return this.writes.write<ApiResponse, void>(target.leadId, {
      kind: `payment at ${target.currentStage}`,
      entries: body,
      another: 'replaces',
      before: async ({ isCorrection }) => {
        const { leadId: SITE_ID, dealerCode: AGENT_CODE } = target;
        const seen = { SITE_ID, AGENT_CODE, CURRENT_STAGE: target.currentStage as Stage };
        const lead = await this.leads.stillWhere(seen, ['stage']);
        if (!isCorrection && chargeOn(lead, target.currentStage).answer === 'YES')
          this.changes.turnDown(RECORDED_MEANWHILE, SITE_ID);
      },
      send: (turn) => this.http.putMethod(ApiEndpoints.updateSitePayment, body, turn),
      find: async () => {
        const lead = await this.leads.requireLead(target.leadId, target.dealerCode);
        return holds(leadReader, lead, outcome);
      },
      outcome: () => outcome,
    });
  }

  /** Has the service make a receipt, and opens it. If there is none, a toast says why. */
  async generateReceipt(request: PaymentReceiptRequest): Promise<void> {
    try {
      const reply = await this.loader.during(this.http.postMethod(ApiEndpoints.generateReceipt, request));
      const link = text.read(accepted(reply)?.USER_DATA);
      if (link) await this.links.openFile(link);
      else this.toasts.showToast('No receipt was made. Please try again later.');
    } catch (failure) {
      this.toasts.showFailure(failure);
    }
  }
}
