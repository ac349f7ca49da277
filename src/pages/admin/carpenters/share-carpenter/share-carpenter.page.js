import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { mobileChecks } from '@services/admin/carpenters/carpenter-rules';
import { CheckAlerts } from '@services/admin/check-alerts';
import { olderRequest } from '@services/admin/requests/older-request';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { SHARE_RECIPIENTS } from '@services/admin/sites/share-options';
import { OverlayRef } from '@services/feedback/overlays';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
/** The "<br>" is part of the SMS text, which the service sends as it is. */
function shareSmsRecord(site, MOBILE_NUMBER) {
    const lines = Object.entries({
        'Site ID': site.SITE_ID,
        'Customer Name': site.CUSTOMER_NAME,
        'Project Type': site.PROJECT_TYPE,
        'Source Of Lead': site.SOURCE_OF_LEAD,
        'Carpenter Name': site.CARPENTER_NAME,
    }).map(([caption, value]) => `<br> ${caption}: ${value ?? ''}`);
    const { SITE_ID, CUST_ID } = site;
    return { MESSAGE: `Sharing Site Details: ${lines.join('')}`, MOBILE_NUMBER, SITE_ID, CUST_ID };
}
/** Sends a site's details by SMS, and then closes with true. */
let ShareCarpenterPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-share-carpenter-modal',
            imports: [DigitsOnlyDirective, ChoiceComponent, FieldComponent, IconButtonComponent],
            template: `
    <form class="sheet" novalidate (submit)="$event.preventDefault(); gotoMenupage()">
      <div class="heading-row">
        <h2>Share Details</h2>
        <button appIconButton="close" label="Close" (click)="overlay.close()"></button>
      </div>
      <app-field label="Share With">
        <app-choice [options]="shareReasonList" [stacked]="true" [(value)]="shareWith" />
      </app-field>
      <app-field label="Phone Number" [mandatory]="true">
        <input appDigitsOnly #phone placeholder="Enter number" (input)="primaryMob.set(phone.value)" />
      </app-field>
      <button type="submit" class="button primary">Submit</button>
    </form>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ShareCarpenterPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ShareCarpenterPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        siteArray = input.required();
        api = inject(LoginApiProvider);
        request = olderRequest();
        alerts = inject(CheckAlerts);
        submit = olderSubmitter();
        overlay = inject(OverlayRef);
        shareReasonList = SHARE_RECIPIENTS.map(({ label }) => label);
        shareWith = signal('');
        primaryMob = signal('');
        async gotoMenupage() {
            const isComplete = this.alerts.entriesPass([
                [!!this.shareWith(), 'Please select to be shared with option'],
                ...mobileChecks(this.primaryMob(), 'Please specify Mobile Number'),
            ]);
            if (!isComplete)
                return;
            const look = {
                loader: 'Sending SMS...',
                limit: 0,
                failure: 'SMS sending failed !',
            };
            await this.submit({
                send: () => this.request(this.api.sendSms, shareSmsRecord(this.siteArray(), this.primaryMob()), look),
                success: 'Site details has been shared successfully !!',
                successButton: 'Ok',
                done: () => this.overlay.close(true),
            });
        }
    };
    return ShareCarpenterPage = _classThis;
})();
export { ShareCarpenterPage };
