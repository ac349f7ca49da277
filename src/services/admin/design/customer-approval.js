import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { screenShowing } from '../../navigation/screen-hooks';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { GenrateOtpProvider } from '../../requests/older/small-providers';
import { RequestFailure } from '../../requests/send';
import { unlessUndefined } from '../../values/held';
import { ErrorPanel } from '../requests/error-panel';
import { olderRequest } from '../requests/older-request';
import { olderSubmitter } from '../requests/older-submitter';
import { UPDATING_SITES } from '../sites/site-looks';
import { Sites } from '../sites/sites';
const NO_MOBILE = 'Mobile Number for this Site is not mentioned so OTP cannot be generated.';
/**
 * A customer's approval, with a one-time password or without: choice, request, prompt, verification and update.
 * Create it in the screen's class, and call `start(site)`.
 */
export class CustomerApproval {
    settings;
    request = olderRequest();
    submit = olderSubmitter();
    api = inject(LoginApiProvider);
    verifier = inject(GenrateOtpProvider);
    sites = inject(Sites);
    dialogs = inject(Dialogs);
    errorPanel = inject(ErrorPanel);
    isShowing = screenShowing();
    constructor(settings) {
        this.settings = settings;
    }
    /** Every failure is told, and it never rejects. */
    async start(site) {
        if (this.submit.resume())
            return;
        const { title, needsOtp } = this.settings;
        const choice = await this.dialogs.open({
            title,
            buttons: needsOtp
                ? [
                    { text: 'With OTP', primary: true, result: 'sent', handler: () => this.sendToKnownNumber(site) },
                    { text: 'Cancel' },
                ]
                : [
                    { text: 'With OTP', primary: true, result: 'with' },
                    { text: 'WithOut OTP', result: 'without' },
                ],
        });
        if (choice === 'without')
            await this.record(site, false);
        else if (choice === 'sent' || (choice === 'with' && (await this.GetOtp(site))))
            await this.askForOtp(site);
    }
    async sendToKnownNumber(site) {
        if (unlessUndefined(site.MOBILE_NUMBER_PRIMARY))
            return this.GetOtp(site);
        await this.dialogs.notice(undefined, NO_MOBILE, 'Ok');
        return false;
    }
    GetOtp(site) {
        const body = {
            MOBILE: String(site.MOBILE_NUMBER_PRIMARY ?? ''),
            MESSAGE: 'OTP GENERATION',
            SITE_ID: String(site.SITE_ID),
            CUST_ID: String(site.CUST_ID ?? ''),
        };
        const look = { loader: 'Generating OTP...', failure: 'OTP generation failed !' };
        return this.submit({
            send: () => this.request(this.api.getOTP, body, look),
            done: this.settings.otpSent,
        });
    }
    async askForOtp(site) {
        // A late reply must not ask above another screen.
        while (this.isShowing()) {
            let otpVal = '';
            const pressed = await this.dialogs.open({
                title: 'Enter OTP for validation',
                inputs: [{ name: 'otp', label: 'OTP', placeholder: 'OTP', inputmode: 'numeric', maxlength: 4 }],
                buttons: [
                    { text: 'Request New OTP', result: 'anew' },
                    { text: 'Validate', result: 'validate', primary: true, handler: ({ otp = '' }) => (otpVal = otp) },
                    { text: 'Skip OTP Validation', result: 'skip' },
                ],
            });
            if (pressed === 'skip')
                return this.record(site, false);
            if (pressed === 'validate') {
                if (!Number.isNaN(Number(otpVal)))
                    return this.ValidateOTP(site, otpVal);
                await this.dialogs.notice('OTP must contain numbers only !');
            }
            else if (!pressed || !(await this.GetOtp(site)))
                return;
        }
    }
    async ValidateOTP(site, OTP) {
        const look = { loader: 'Validating OTP...', failure: 'OTP validation failed !' };
        await this.submit({
            send: () => this.request(this.verifier.validateOTP, { OTP, SITE_ID: String(site.SITE_ID) }, look),
            done: (reply) => {
                if (reply?.USER_DATA === 'OTP VERIFIED SUCCESSFULY')
                    return this.record(site, true);
                if (reply?.USER_DATA === 'OTP EXPIRED')
                    return this.dialogs.notice('OTP expired !');
                return this.errorPanel.show(new RequestFailure(200, 'Refused', reply), this.settings.wrongTitle ?? 'Error !');
            },
        });
    }
    async record(site, withOtp) {
        const activity = withOtp ? 'CUSTOMER_APPROVAL_WITH_OTP' : 'CUSTOMER_APPROVAL_WITHOUT_OTP';
        await this.submit({
            send: () => this.sites.update(site, { ...this.settings.update(withOtp), activity }, UPDATING_SITES),
            done: this.settings.approved,
        });
    }
}
