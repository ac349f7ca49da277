import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { dealerOf } from '@services/admin/sites/dealers';
import { olderRequest } from '@services/admin/requests/older-request';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { OutsideApps } from '@services/device/outside-apps';
import { onBack } from '@services/navigation/back-button';
import { screenCloser } from '@services/navigation/screen-hooks';
import { LeadChanges } from '@services/records/leads/lead-changes';
import { CreateCustomerProvider } from '@services/requests/older/small-providers';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { crmText, customerUpdateRecord, nameChecks, type Names } from './customer-details';

@Component({
  selector: 'page-personaldetails',
  imports: [FieldComponent, FormField, FormPageComponent, IconComponent],
  templateUrl: './personal-details.page.html',
})
export class PersonalDetailsPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name, on which nothing here depends. */
  readonly param2 = input<string>();

  private readonly customers = inject(CreateCustomerProvider);
  private readonly changes = inject(LeadChanges);
  private readonly outside = inject(OutsideApps);
  private readonly user = inject(AdminUser);
  private readonly request = olderRequest();
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();
  private readonly names = linkedSignal((): Names => {
    const { SQ_NAME, BILLING_NAME } = this.param1();
    return { SQ_NAME: String(SQ_NAME ?? ''), BILLING_NAME: String(BILLING_NAME ?? '') };
  });

  protected readonly textOf = textOf;
  protected readonly crmText = crmText;
  protected readonly form = form(this.names);
  protected readonly dealerName = computed(() => dealerOf(this.param1(), this.user.stored())?.DEALER_NAME);

  constructor() {
    onBack(this.closeScreen);
  }

  protected makeCall(): void {
    this.outside.call(textOf(this.param1().MOBILE_NUMBER_PRIMARY));
  }

  protected saveData(): void {
    void this.submit({
      errorTitle: 'Error',
      checks: nameChecks(this.names()),
      send: () => this.updateDetails(),
      done: this.closeScreen,
    });
  }

  private async updateDetails(): Promise<void> {
    const record = customerUpdateRecord(this.param1(), this.names());
    await this.request(this.customers.updateCustomer, record, {
      loader: 'Updating Customer Details...',
      failure: 'Customer update failed !',
    });
    // The detail's next step sends the SQ name back, also when this reply came after the return to it.
    const { SITE_ID, SQ_NAME, BILLING_NAME } = record;
    this.changes.stored({ SITE_ID, SQ_NAME, BILLING_NAME });
  }
}
