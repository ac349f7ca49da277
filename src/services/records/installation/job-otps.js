import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { confirmed, describeFailure } from '../../requests/replies';
const VERIFIED = 'OTP VERIFIED SUCCESSFULY';
const NOT_VERIFIED = 'OTP Verification failed !';
const ALERTS = new Map([
    ['OTP EXPIRED', 'OTP Expired'],
    ['OTP INCORRECT', 'OTP Incorrect'],
]);
/** The step that names the approval on the lead. */
export const CUSTOMER_APPROVAL = 'CUSTOMER_APPROVAL_WITH_OTP';
/** The one-time password by which a customer approves the finished job. */
let JobOtps = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var JobOtps = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            JobOtps = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        dialogs = inject(Dialogs);
        /** The step that has one sent to the lead's own number. */
        requesting({ CUST_ID, MOBILE_NUMBER_PRIMARY: MOBILE, SITE_ID }) {
            const request = { CUST_ID, MESSAGE: 'OTP GENERATION', MOBILE, SITE_ID };
            return {
                send: async () => {
                    const reply = confirmed(await this.http.postMethodFrontLine(ApiEndpoints.generateOtp, request));
                    if (reply.RESPONSE_MESSAGE !== 'OK')
                        throw new Error('The password did not go out');
                },
                failed: (failure) => this.dialogs.failureAlert(describeFailure(failure, 'OTP generation failed !')),
            };
        }
        /** Gives what is wrong, or nothing for the right password. The reply's text alone decides. */
        async verify(OTP, SITE_ID) {
            const reply = await this.http
                .postMethodFrontLine(ApiEndpoints.vertifyOtp, { OTP, SITE_ID })
                .catch(() => undefined);
            const answer = reply?.USER_DATA;
            if (!answer || typeof answer !== 'string')
                return NOT_VERIFIED;
            return answer === VERIFIED ? undefined : (ALERTS.get(answer) ?? answer);
        }
    };
    return JobOtps = _classThis;
})();
export { JobOtps };
