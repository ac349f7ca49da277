import { inject, Injectable, signal } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { text } from '../../requests/reader';
import { type ApiResponse, confirmed, isRefusal, succeeded } from '../../requests/replies';
import { Writes } from '../../writes/writes';

const RESEND_AFTER = 5 * 60_000;

/** A quotation on its way to the customer. */
interface SharedQuotation {
  SITE_ID: string;
  PROJECT_ID: string;
  QUOTATION_URL: string;
  CUSTOMER_MOBILE: string;
  CUSTOMER_NAME?: string;
  /** The signed-in user. */
  CREATED_BY: string;
  IS_FINALIZED: boolean;
}

interface ApprovalRequest {
  SITE_ID: string;
  SERVICE_TYPE: string;
}

/** Sends the customer a quotation by SMS, if wanted with a one-time password to approve it. Never rejects. */
@Injectable({ providedIn: 'root' })
export class CustomerApproval {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly writes = inject(Writes);

  async sendToCustomerAlert(quotation: SharedQuotation): Promise<void> {
    // If the message is refused, the dialog stays open: otherwise the quotation would have to be made anew.
    const hasOtp = await this.dialogs.open({
      message: 'Do you want to share this quotation to customer?',
      buttons: [
        { text: 'Send to Customer', primary: true, handler: () => this.sendQuotationSMS(quotation) },
        { text: 'Verify via Customer OTP', result: true, handler: () => this.sendOTPSms(quotation) },
        { text: 'Cancel' },
      ],
      backdropDismiss: false,
    });
    if (hasOtp) await this.showOtpPopOver(quotation);
  }

  sendQuotationSMS({ CREATED_BY, IS_FINALIZED, ...sms }: SharedQuotation): Promise<boolean> {
    return this.send({ ...sms, SERVICE_TYPE: 'SEND_QUOTATION_SMS' }, 'Sending SMS...');
  }

  sendOTPSms(quotation: SharedQuotation): Promise<boolean> {
    return this.send({ ...quotation, SERVICE_TYPE: 'SEND_OTP_CUSTOMER' }, 'Sending OTP...');
  }

  async showOtpPopOver(quotation: SharedQuotation): Promise<void> {
    const isTooEarly = signal(true);
    const timer = setTimeout(() => isTooEarly.set(false), RESEND_AFTER);
    const resend = await this.dialogs.open({
      title: 'Verify Quotation by OTP',
      message: 'Please enter valid otp\nAnother one can be sent after five minutes.',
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
    if (resend) await this.showOtpPopOver(quotation);
  }

  /** Whether the password is right. Gives nothing when the request fails, which a toast has told by then. */
  otpVerification(
    { SITE_ID, PROJECT_ID, CREATED_BY }: SharedQuotation,
    OTP: string,
  ): Promise<boolean | undefined> {
    const request = { SITE_ID, PROJECT_ID, OTP, CREATED_BY, SERVICE_TYPE: 'VERIFY_CUSTOMER_OTP' };
    return this.post(request, 'Verifying OTP...').then(succeeded, (failure) =>
      isRefusal(failure) ? false : void this.toasts.showFailure(failure),
    );
  }

  private async verify(quotation: SharedQuotation, otp: string): Promise<boolean> {
    const isVerified = await this.otpVerification(quotation, otp);
    if (isVerified === undefined) return false;
    this.toasts.showToast(isVerified ? 'OTP verified successfully' : 'Incorrect OTP. Please retry again!');
    return isVerified;
  }

  /** Sends a message and shows the service's answer as a toast. Gives whether the message was sent. */
  private async send(request: ApprovalRequest, loaderText: string): Promise<boolean> {
    try {
      this.toasts.showToast(text.read(confirmed(await this.post(request, loaderText)).RESPONSE_MESSAGE));
      return true;
    } catch (failure) {
      this.toasts.showFailure(failure);
      return false;
    }
  }

  private post(request: ApprovalRequest, loaderText: string): Promise<ApiResponse> {
    const sending = this.writes.write<ApiResponse>(request.SITE_ID, {
      kind: request.SERVICE_TYPE,
      entries: request,
      another: 'replaces',
      send: (turn) => this.http.postMethod(ApiEndpoints.updateLeadDetails, request, turn),
      // A message or a check can simply be sent again, so nothing needs to be looked up after a lost answer.
      find: () => Promise.resolve(undefined),
    });
    return this.loader.during(sending, loaderText);
  }
}
