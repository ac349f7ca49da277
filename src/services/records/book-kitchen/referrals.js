import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list, number, record, text } from '../../requests/reader';
import { confirmed, FOUND, RECORDED_MEANWHILE, refusal } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import { Leads } from '../leads/leads';
const referral = record({ REFERRAL_NAME: text, REFERRAL_NUMBER: text });
const given = record({ TOTAL_REFERRAL_COUNT: number, BOOK_KITCHEN: list(referral) });
export const REFERRALS_CAPTURED = 'Referral Details Captured Successfully.';
let Referrals = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Referrals = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Referrals = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        user = inject(UserService);
        leads = inject(Leads);
        writes = inject(Writes);
        /** Those given while the kitchen was booked. Rejects when the request fails; a refusal means none. */
        async getCustomerReferral(lead) {
            const { SITE_ID: siteId, CUST_ID: custId, AGENT_CODE: dealer_code, CURRENT_STAGE: currentStage } = lead;
            const path = ApiEndpoints.getCustomerReferral({ siteId, custId, dealer_code, currentStage });
            const stored = given.read((await this.http.getMethod(path))?.USER_DATA);
            return { count: stored?.TOTAL_REFERRAL_COUNT ?? 0, entries: stored?.BOOK_KITCHEN ?? [] };
        }
        /** Rejects when it is refused, and when there are some already. */
        submitCustomerRefferal(lead, dealer, REFERRAL_DETAILS) {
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
            return this.writes.write(lead.SITE_ID, {
                kind: 'referrals',
                record,
                before: async () => {
                    const [{ count }] = await Promise.all([this.getCustomerReferral(lead), this.leads.stillWhere(lead)]);
                    if (count)
                        throw refusal(RECORDED_MEANWHILE);
                },
                send: async (turn) => confirmed(await this.http.postMethod(ApiEndpoints.submitReferrals, record, turn)),
                find: async () => ((await this.getCustomerReferral(lead)).count ? FOUND : undefined),
            });
        }
    };
    return Referrals = _classThis;
})();
export { Referrals };
