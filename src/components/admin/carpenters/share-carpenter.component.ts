import { Component, inject, input, signal } from '@angular/core';
import { mobileChecks } from '@services/admin/carpenters/carpenter-rules';
import { formRefuser } from '@services/admin/requests/form-refuser';
import { olderRequest } from '@services/admin/requests/older-request';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { SHARE_RECIPIENTS } from '@services/admin/sites/share-options';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { asItCame } from '@services/requests/reader';
import { OverlayRef } from '@services/views/overlays';
import { ChoiceComponent } from '../../ui/form/choice.component';
import { DigitsOnlyDirective } from '../../ui/form/digits-only.directive';
import { FieldComponent } from '../../ui/form/field.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

/** The "<br>" is part of the SMS text, which the service sends as it is. */
function shareSmsRecord(site: SiteRecord, MOBILE_NUMBER: string) {
  const lines = Object.entries({
    'Site ID': site.SITE_ID,
    'Customer Name': site.CUSTOMER_NAME,
    'Project Type': site.PROJECT_TYPE,
    'Source Of Lead': site.SOURCE_OF_LEAD,
    'Carpenter Name': site.CARPENTER_NAME,
  }).map(([caption, value]) => `<br> ${caption}: ${value ?? ''}`);
  const { SITE_ID, CUST_ID = '' } = asItCame(site);
  return { MESSAGE: `Sharing Site Details: ${lines.join('')}`, MOBILE_NUMBER, SITE_ID, CUST_ID };
}

/** A modal that sends a site's details by SMS, and then closes with true. */
@Component({
  selector: 'page-share-carpenter-modal',
  imports: [DigitsOnlyDirective, ChoiceComponent, FieldComponent, IconButtonComponent],
  template: `
    <form class="sheet" novalidate (submit)="$event.preventDefault(); gotoMenupage()">
      <div class="heading-row">
        <h2>Share Details</h2>
        <button appIconButton="close" label="Close" (click)="overlay.close()"></button>
      </div>
      <app-field label="Share With" [mandatory]="true">
        <app-choice [options]="shareReasonList" [stacked]="true" [(value)]="shareWith" />
      </app-field>
      <app-field label="Phone Number" [mandatory]="true">
        <input
          appDigitsOnly="phone"
          #phone
          placeholder="Enter number"
          (input)="primaryMob.set(phone.value)"
        />
      </app-field>
      <button type="submit" class="button primary">Submit</button>
    </form>
  `,
})
export class ShareCarpenterPage {
  readonly siteArray = input.required<SiteRecord>();

  private readonly api = inject(LoginApiProvider);
  private readonly request = olderRequest();
  private readonly submit = olderSubmitter();
  private readonly refuse = formRefuser();

  protected readonly overlay = inject(OverlayRef);
  protected readonly shareReasonList = SHARE_RECIPIENTS.map(({ label }) => label);
  protected readonly shareWith = signal('');
  protected readonly primaryMob = signal('');

  protected async gotoMenupage(): Promise<void> {
    const look = { loader: 'Sending SMS...', limit: 0, failure: 'SMS sending failed !' };
    await this.submit({
      checks: [
        [!!this.shareWith(), 'Please select to be shared with option'],
        ...mobileChecks(this.primaryMob(), 'Please specify Mobile Number'),
      ],
      refuse: (message) => this.refuse('Alert', message, 'Ok'),
      send: () => this.request(this.api.sendSms, shareSmsRecord(this.siteArray(), this.primaryMob()), look),
      success: 'Site details has been shared successfully !!',
      done: () => this.overlay.close(true),
    });
  }
}
