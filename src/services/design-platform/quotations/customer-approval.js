import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, signal } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { text } from '../../requests/reader';
import { confirmed, isRefusal, succeeded } from '../../requests/replies';
import { Writes } from '../../writes/writes';
const RESEND_AFTER = 5 * 60_000;
/** Sends a quotation by SMS, plainly or with a one-time password by which the customer approves it. Never rejects. */
let CustomerApproval = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CustomerApproval = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CustomerApproval = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        dialogs = inject(Dialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        writes = inject(Writes);
        async sendToCustomerAlert(quotation) {
            // A refused message leaves the question open, since the quotation would have to be made anew.
            const hasOtp = await this.dialogs.open({
                message: 'Do you want to share this quotation to customer?',
                buttons: [
                    { text: 'Send to Customer', primary: true, handler: () => this.sendQuotationSMS(quotation) },
                    { text: 'Verify via Customer OTP', result: true, handler: () => this.sendOTPSms(quotation) },
                    { text: 'Cancel' },
                ],
                backdropDismiss: false,
            });
            if (hasOtp)
                await this.showOtpPopOver(quotation);
        }
        sendQuotationSMS({ CREATED_BY, IS_FINALIZED, ...sms }) {
            return this.send({ ...sms, SERVICE_TYPE: 'SEND_QUOTATION_SMS' }, 'Sending SMS...');
        }
        sendOTPSms(quotation) {
            return this.send({ ...quotation, SERVICE_TYPE: 'SEND_OTP_CUSTOMER' }, 'Sending OTP...');
        }
        async showOtpPopOver(quotation) {
            const isTooEarly = signal(true);
            const timer = setTimeout(() => isTooEarly.set(false), RESEND_AFTER);
            const resend = await this.dialogs.open({
                title: 'Verify Quotation by OTP',
                message: 'Please enter valid otp',
                inputs: [{ name: 'customer_otp', label: 'OTP', placeholder: 'Enter OTP', inputmode: 'numeric' }],
                buttons: [
                    {
                        text: 'Verify OTP',
                        primary: true,
                        handler: (typed) => this.verify(quotation, typed.customer_otp ?? ''),
                    },
                    { text: 'Cancel' },
                    {
                        text: 'Resend OTP',
                        result: true,
                        disabled: isTooEarly,
                        handler: () => this.sendOTPSms(quotation),
                    },
                ],
                backdropDismiss: false,
            });
            clearTimeout(timer);
            if (resend)
                await this.showOtpPopOver(quotation);
        }
        /** Gives nothing when the request fails, and has said so by then: only an answer can call a password wrong. */
        otpVerification({ SITE_ID, PROJECT_ID, CREATED_BY }, OTP) {
            const request = { SITE_ID, PROJECT_ID, OTP, CREATED_BY, SERVICE_TYPE: 'VERIFY_CUSTOMER_OTP' };
            return this.post(request, 'Verifying OTP...').then(succeeded, (failure) => isRefusal(failure) ? false : void this.toasts.showFailure(failure));
        }
        async verify(quotation, otp) {
            const isVerified = await this.otpVerification(quotation, otp);
            if (isVerified === undefined)
                return false;
            this.toasts.showToast(isVerified ? 'OTP verified successfully' : 'Incorrect OTP. Please retry again!');
            return isVerified;
        }
        /** Says what the service says, and resolves with whether the message went out. */
        async send(request, loaderText) {
            try {
                this.toasts.showToast(text.read(confirmed(await this.post(request, loaderText)).RESPONSE_MESSAGE));
                return true;
            }
            catch (failure) {
                this.toasts.showFailure(failure);
                return false;
            }
        }
        post(request, loaderText) {
            const sending = this.writes.write(request.SITE_ID, {
                kind: request.SERVICE_TYPE,
                record: request,
                replaces: true,
                send: (turn) => this.http.postMethod(ApiEndpoints.updateLeadDetails, request, turn),
                // A message or a check may be repeated, so nothing needs to be looked up.
                find: () => Promise.resolve(undefined),
            });
            return this.loader.during(sending, loaderText);
        }
    };
    return CustomerApproval = _classThis;
})();
export { CustomerApproval };
