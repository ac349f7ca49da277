import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { StoredLinks } from '../../files/stored-links';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { text } from '../../requests/reader';
import { accepted, FOUND, RECORDED_MEANWHILE, refusal } from '../../requests/replies';
import { Writes } from '../../writes/writes';
import { UserService } from '../../session/user.service';
import { hasEvery } from '../leads/lead-changes';
import { Leads } from '../leads/leads';
import { BLANK_PAYMENT, isCollected, paymentChange, } from './payment';
let SitePayments = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SitePayments = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SitePayments = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        user = inject(UserService);
        links = inject(StoredLinks);
        loader = inject(Loader);
        toasts = inject(Toasts);
        leads = inject(Leads);
        writes = inject(Writes);
        /** Without a payment it declares that nothing was collected. Rejects when the record is refused. */
        updateSitePayment(target, payment) {
            const { utrNo, bankName, paymentDate, amount } = payment ?? BLANK_PAYMENT;
            const body = {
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
            const left = paymentChange(body);
            return this.writes.write(target.leadId, {
                kind: 'payment',
                record: body,
                replaces: true,
                before: async () => {
                    const { leadId: SITE_ID, dealerCode: AGENT_CODE } = target;
                    const lead = await this.leads.stillWhere({
                        SITE_ID,
                        AGENT_CODE,
                        CURRENT_STAGE: target.currentStage,
                    });
                    if (isCollected(lead, left))
                        throw refusal(RECORDED_MEANWHILE);
                },
                send: (turn) => this.http.putMethod(ApiEndpoints.updateSitePayment, body, turn),
                find: async () => {
                    const lead = await this.leads.requireLead(target.leadId, target.dealerCode);
                    return hasEvery(lead, left) ? FOUND : undefined;
                },
            });
        }
        /** Has the receipt made and opens it, or says why there is none. */
        async generateReceipt(request) {
            try {
                const reply = await this.loader.during(this.http.postMethod(ApiEndpoints.generateReceipt, request));
                const link = text.read(accepted(reply)?.USER_DATA);
                if (link)
                    await this.links.openFile(link);
                else
                    this.toasts.showToast('No receipt was made. Please try again later.');
            }
            catch (failure) {
                this.toasts.showFailure(failure);
            }
        }
    };
    return SitePayments = _classThis;
})();
export { SitePayments };
