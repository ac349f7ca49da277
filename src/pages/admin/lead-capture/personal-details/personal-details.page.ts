import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { dealerOf } from '@services/admin/sites/dealers';
import { SiteCustomers } from '@services/admin/lead-capture/site-customers';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { OutsideApps } from '@services/device/outside-apps';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { mergeEntries } from '@services/values/merge';
import { Writes } from '@services/writes/writes';
import { crmText, customerUpdateRecord, nameChecks, type Names, namesOn } from './customer-details';

@Component({
  selector: 'page-personaldetails',
  imports: [FieldComponent, FormField, FormPageComponent, IconComponent],
  templateUrl: './personal-details.page.html',
})
export class PersonalDetailsPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name, on which nothing here depends. */
  readonly param2 = input<string>();

  private readonly customers = inject(SiteCustomers);
  private readonly outside = inject(OutsideApps);
  private readonly user = inject(AdminUser);
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();
  private readonly writes = inject(Writes);
  private readonly names = linkedSignal(() => namesOn(this.param1()));
  /** By a try without an answer. */
  private sent?: Names;

  protected readonly textOf = textOf;
  protected readonly crmText = crmText;
  protected readonly form = form(this.names);
  protected readonly dealerName = computed(() => dealerOf(this.param1(), this.user.stored())?.DEALER_NAME);

  constructor() {
    askBeforeLeaving(() => this.form().dirty());
  }

  protected makeCall(): void {
    this.outside.call(textOf(this.param1().MOBILE_NUMBER_PRIMARY));
  }

  protected saveData(): void {
    const [start, typed] = [this.param1(), this.names()];
    void this.submit({
      errorTitle: 'Error',
      checks: nameChecks(this.names()),
      send: () => {
        const { sent } = this;
        const namesFor = (site: SiteRecord) => mergeEntries(typed, namesOn(start), namesOn(site), sent);
        return this.customers
          .rename(start, (site) => customerUpdateRecord(site, namesFor(site)))
          .finally(() => (this.sent = this.writes.isInDoubt('customer', start.SITE_ID) ? typed : undefined));
      },
      done: this.closeScreen,
    });
  }
}
