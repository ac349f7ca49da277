import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { confirmed, describeFailure, failureText } from '../../requests/replies';
import type { Step } from '../../writes/submitter';
import type { LeadInfo } from '../leads/lead';

const NOT_SENT = 'OTP generation failed !';
const VERIFIED = 'OTP VERIFIED SUCCESSFULY';
const NOT_VERIFIED = 'OTP Verification failed !';
const ALERTS = new Map([
  ['OTP EXPIRED', 'OTP Expired'],
  ['OTP INCORRECT', 'OTP Incorrect'],
]);

/** The step that records the customer's approval on the lead. */
export const CUSTOMER_APPROVAL = 'CUSTOMER_APPROVAL_WITH_OTP';

/** The one-time password by which a customer approves the finished job. */
@Injectable({ providedIn: 'root' })
export class JobOtps {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly dialogs = inject(Dialogs);

  /** Gives the step that sends a password to the lead's own mobile number. */
  requesting({ CUST_ID, MOBILE_NUMBER_PRIMARY: MOBILE, SITE_ID }: LeadInfo): Step<void> {
    const request = { CUST_ID, MESSAGE: 'OTP GENERATION', MOBILE, SITE_ID };
    return {
      send: async () => {
        const reply = confirmed(await this.http.postMethodFrontLine(ApiEndpoints.generateOtp, request));
        if (reply.RESPONSE_MESSAGE !== 'OK') throw new Error('The password did not go out');
      },
      failed: (failure) => {
        const reason = failureText(failure);
        return this.dialogs.failureAlert(reason ? [NOT_SENT, reason] : describeFailure(failure, NOT_SENT));
      },
    };
  }

  /** Checks a password. Gives what is wrong, or nothing if it is right. Only the reply's text decides. */
  async verify(OTP: string, SITE_ID: string): Promise<string | undefined> {
    const reply = await this.http
      .postMethodFrontLine(ApiEndpoints.vertifyOtp, { OTP, SITE_ID })
      .catch(() => undefined);
    const answer = reply?.USER_DATA;
    if (!answer || typeof answer !== 'string') return NOT_VERIFIED;
    return answer === VERIFIED ? undefined : (ALERTS.get(answer) ?? answer);
  }
}
