import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { GenrateOtpProvider } from '../../requests/older/small-providers';
import { RequestFailure } from '../../requests/send';
import { unlessUndefined } from '../../values/held';
import { ErrorPanel } from '../requests/error-panel';
import { olderRequest } from '../requests/older-request';
import { olderSubmitter, type OlderStep } from '../requests/older-submitter';
import type { SiteRecord } from '../sites/site-record';
import type { SiteStep } from '../sites/site-update';
import { Sites } from '../sites/sites';

interface ApprovalSettings {
  /** The title of the first question. */
  title: string;
  /**
   * The first question offers no "WithOut OTP", and stays open until a password has been sent. For that, the
   * site must have a mobile number.
   */
  needsOtp?: boolean;
  /** The title of the alert for a wrong password, if not "Error !". */
  wrongTitle?: string;
  /** Runs each time a password has been sent. */
  otpSent?: () => unknown;
  /** The update that records the approval. */
  update: (withOtp: boolean, site: SiteRecord) => Omit<SiteStep, 'activity'>;
  /** Runs once the approval is stored. */
  approved: () => unknown;
}

interface OtpRequest {
  MOBILE: string;
  MESSAGE: 'OTP GENERATION';
  SITE_ID: string;
  CUST_ID: string;
}

const NO_MOBILE = 'Mobile Number for this Site is not mentioned so OTP cannot be generated.';

/**
 * Records a customer's approval. It asks whether to use a one-time password, sends and verifies that, and
 * then updates the site. Create it in the screen's class, and call `start(site)`.
 */
export class CustomerApproval {
  private readonly request = olderRequest();
  private readonly submit = olderSubmitter();
  private readonly api = inject(LoginApiProvider);
  private readonly verifier = inject(GenrateOtpProvider);
  private readonly sites = inject(Sites);
  private readonly dialogs = inject(Dialogs);
  private readonly errorPanel = inject(ErrorPanel);

  /** The customer has approved, and the update that records this is being sent. */
  isRecording = false;

  constructor(private readonly settings: ApprovalSettings) {}

  /** Shows each failure in an alert, and never rejects. */
  async start(site: SiteRecord): Promise<void> {
    if (this.submit.resume()) return;
    const { title, needsOtp } = this.settings;
    const choice = await this.dialogs.open<'sent' | 'with' | 'without'>({
      title,
      buttons: needsOtp
        ? [
            { text: 'With OTP', primary: true, result: 'sent', handler: () => this.sendToKnownNumber(site) },
            { text: 'Cancel' },
          ]
        : [
            { text: 'With OTP', primary: true, result: 'with' },
            { text: 'WithOut OTP', result: 'without' },
            { text: 'Cancel' },
          ],
    });
    if (choice === 'without') await this.record(site, false);
    else if (choice === 'sent' || (choice === 'with' && (await this.GetOtp(site))))
      await this.askForOtp(site);
  }

  private async sendToKnownNumber(site: SiteRecord): Promise<boolean> {
    if (unlessUndefined(site.MOBILE_NUMBER_PRIMARY)) return this.GetOtp(site);
    await this.dialogs.notice(undefined, NO_MOBILE, 'Ok');
    return false;
  }

  private GetOtp(site: SiteRecord): Promise<boolean> {
    const body: OtpRequest = {
      MOBILE: String(site.MOBILE_NUMBER_PRIMARY ?? ''),
      MESSAGE: 'OTP GENERATION',
      SITE_ID: String(site.SITE_ID),
      CUST_ID: String(site.CUST_ID ?? ''),
    };
    return this.send('OTP generation failed !', {
      send: () => this.request(this.api.getOTP, body, { loader: 'Generating OTP...' }),
      done: this.settings.otpSent,
    });
  }

  private async askForOtp(site: SiteRecord): Promise<void> {
    for (;;) {
      let otpVal = '';
      const pressed = await this.dialogs.open<'anew' | 'validate' | 'skip'>({
        title: 'Enter OTP for validation',
        inputs: [{ name: 'otp', label: 'OTP', placeholder: 'OTP', inputmode: 'numeric', maxlength: 4 }],
        buttons: [
          { text: 'Request New OTP', result: 'anew' },
          { text: 'Validate', result: 'validate', primary: true, handler: ({ otp = '' }) => (otpVal = otp) },
          { text: 'Skip OTP Validation', result: 'skip' },
          { text: 'Cancel' },
        ],
      });
      if (!pressed) return;
      if (pressed === 'skip') return this.record(site, false);
      if (pressed === 'anew') await this.GetOtp(site);
      else if (Number.isNaN(Number(otpVal))) await this.dialogs.notice('OTP must contain numbers only !');
      else if (await this.ValidateOTP(site, otpVal)) return this.record(site, true);
    }
  }

  /** Whether the password is right. If not, the user has read so in an alert, and can type another one. */
  private async ValidateOTP(site: SiteRecord, OTP: string): Promise<boolean> {
    const body = { OTP, SITE_ID: String(site.SITE_ID) };
    let isVerified = false;
    await this.send('OTP validation failed !', {
      send: () => this.request(this.verifier.validateOTP, body, { loader: 'Validating OTP...' }),
      done: (reply) => {
        isVerified = reply?.USER_DATA === 'OTP VERIFIED SUCCESSFULY';
        if (isVerified) return;
        if (reply?.USER_DATA === 'OTP EXPIRED') return this.dialogs.notice('OTP expired !');
        return this.errorPanel.show(
          new RequestFailure(200, 'Refused', reply),
          this.settings.wrongTitle ?? 'Error !',
        );
      },
    });
    return isVerified;
  }

  /** Sends a request. After a failure it waits until the alert is closed, so that no question covers it. */
  private async send<Reply>(title: string, step: OlderStep<Reply>): Promise<boolean> {
    let told: Promise<void> | undefined;
    const failed = (failure: unknown) => (told = this.errorPanel.show(failure, title));
    const isSent = await this.submit({ ...step, failed });
    await told;
    return isSent;
  }

  private async record(site: SiteRecord, withOtp: boolean): Promise<void> {
    const activity = withOtp ? 'CUSTOMER_APPROVAL_WITH_OTP' : 'CUSTOMER_APPROVAL_WITHOUT_OTP';
    this.isRecording = true;
    await this.submit({
      send: () => this.sites.update(site, (now) => ({ ...this.settings.update(withOtp, now), activity })),
      done: this.settings.approved,
    });
    this.isRecording = false;
  }
}
