import { Component, computed, inject, input } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { Draft } from '@components/leads/draft';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { SiteCustomers } from '@services/admin/lead-capture/site-customers';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { dealerOf } from '@services/admin/sites/dealers';
import { nameOf } from '@services/admin/sites/site-owner';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { OutsideApps } from '@services/device/outside-apps';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { crmText, customerUpdateRecord, NAMES, nameChecks } from './customer-details';

@Component({
  selector: 'page-personaldetails',
  imports: [FieldComponent, FormField, FormPageComponent, IconComponent],
  templateUrl: './personal-details.page.html',
})
export class PersonalDetailsPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name, which makes no difference here. */
  readonly param2 = input<string>();

  private readonly customers = inject(SiteCustomers);
  private readonly outside = inject(OutsideApps);
  private readonly user = inject(AdminUser);
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();
  private readonly names = new Draft(NAMES, this.param1);

  protected readonly nameOf = nameOf;
  protected readonly textOf = textOf;
  protected readonly crmText = crmText;
  protected readonly form = form(this.names.entries);
  protected readonly dealerName = computed(() => dealerOf(this.param1(), this.user.stored())?.DEALER_NAME);

  constructor() {
    askBeforeLeaving(this.names.hasChanged);
  }

  protected makeCall(): void {
    this.outside.call(textOf(this.param1().MOBILE_NUMBER_PRIMARY));
  }

  protected saveData(): void {
    void this.submit({
      errorTitle: 'Error',
      checks: nameChecks(this.names.entries()),
      send: () =>
        this.customers.rename(this.param1(), (site) =>
          customerUpdateRecord(site, this.names.mergedWith(site)),
        ),
      done: this.closeScreen,
    });
  }
}
