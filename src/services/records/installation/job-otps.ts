import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { Loader } from '../../feedback/loader';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { succeeded } from '../../requests/replies';
import type { LeadInfo } from '../lead';

const VERIFIED = 'OTP VERIFIED SUCCESSFULY';
const NOT_VERIFIED = 'OTP Verification failed !';
const ALERTS = new Map([
  ['OTP EXPIRED', 'OTP Expired'],
  ['OTP INCORRECT', 'OTP Incorrect'],
]);

/** The one-time password by which a customer approves the finished job. */
@Injectable({ providedIn: 'root' })
export class JobOtps {
  private readonly http = inject(HttpHelper);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);

  /** Has one sent to the lead's own number. Resolves with whether it went out, and has said so if not. */
  async request({ CUST_ID, MOBILE_NUMBER_PRIMARY: MOBILE, SITE_ID }: LeadInfo): Promise<boolean> {
    const request = { CUST_ID, MESSAGE: 'OTP GENERATION', MOBILE, SITE_ID };
    const reply = await this.loader
      .during(this.http.postMethodFrontLine(ApiEndpoints.generateOtp, request))
      .catch(() => undefined);
    const isSent = succeeded(reply) && reply?.RESPONSE_MESSAGE === 'OK';
    if (!isSent) void this.dialogs.failureAlert('OTP generation failed !');
    return isSent;
  }

  /** Gives what is wrong, or nothing for the right password. The reply's text alone decides. */
  async verify(OTP: string, SITE_ID: string): Promise<string | undefined> {
    const reply = await this.http
      .postMethodFrontLine(ApiEndpoints.vertifyOtp, { OTP, SITE_ID })
      .catch(() => undefined);
    const answer = reply?.USER_DATA;
    if (!answer || typeof answer !== 'string') return NOT_VERIFIED;
    return answer === VERIFIED ? undefined : (ALERTS.get(answer) ?? answer);
  }
}
