import { Component, computed, inject, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { CREATING_LEAD, leadSubmitter } from '@components/admin/lead-capture/lead-submitter';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { CopyToDirective, renewCopy } from '@components/ui/form/copy-to.directive';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent, HintsOnLeavingDirective } from '@components/ui/form/field.component';
import { PickFieldComponent } from '@components/ui/form/pick-field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { NewSites } from '@services/admin/lead-capture/new-sites';
import { SiteCustomers } from '@services/admin/lead-capture/site-customers';
import { PROJECT_TYPES } from '@services/admin/sites/project-types';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { MasterData, type Options } from '@services/requests/master-data';
import { AdminUser } from '@services/session/admin-user';
import {
  customerRecord,
  EMPTY_LEAD,
  isReferral,
  leadChecks,
  leadHints,
  type NewLead,
  siteCreateRecord,
  sqNameOf,
} from './new-lead';

const CREATING = { ...CREATING_LEAD, needs: 'OK and SUCCESS' } as const;

/** Records a new enquiry: first its customer, then its site. */
@Component({
  selector: 'page-create-lead-form',
  imports: [
    ByButtonOnlyDirective,
    CopyToDirective,
    DigitsOnlyDirective,
    FieldComponent,
    FormField,
    FormRoot,
    HintsOnLeavingDirective,
    IonContent,
    LoadFailedComponent,
    PageHeaderComponent,
    PickFieldComponent,
    SelectComponent,
  ],
  templateUrl: './create-lead-form.page.html',
})
export class CreateLeadFormPage {
  private readonly customers = inject(SiteCustomers);
  private readonly sites = inject(NewSites);
  private readonly masterData = inject(MasterData);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = leadSubmitter();
  private readonly openAnew = screenReplacer();
  private readonly lead = signal(EMPTY_LEAD);
  private composedName = '';

  protected readonly signupform = form(this.lead, leadHints);
  protected readonly isReferral = computed(() => isReferral(this.lead()));
  protected readonly leadSource = signal<Options>([]);
  protected readonly projectTypes = PROJECT_TYPES;
  protected readonly priorities = ['HOT', 'WARM', 'COLD'];

  constructor() {
    const navigation = inject(Navigation);
    const mayLeave = askBeforeLeaving(() => this.signupform().dirty());
    onBack(async () => (await mayLeave()) && navigation.returnTo('LeadcapturePage'));
    inject(AppEvents).refreshMenuCounter();
    void this.getSourceOfLead();
  }

  protected async getSourceOfLead(): Promise<void> {
    const sources = await this.masterData.leadSources({ needsSuccess: true });
    this.leadSource.set(sources);
    if (!sources.length && !sources.retry) void this.dialogs.failureAlert('No specific data to display');
  }

  protected async onClickOpenSource(): Promise<void> {
    const source = this.signupform.sourceLead();
    const choice = {
      title: 'Source Of Lead',
      options: this.leadSource(),
      chosen: source.value(),
      submit: 'Ok',
    };
    source.value.set((await this.dialogs.choose(choice)) ?? source.value());
    source.markAsTouched();
  }

  protected setSQ_name(changed?: Partial<NewLead>): void {
    const sqName = sqNameOf({ ...this.lead(), ...changed });
    renewCopy(this.signupform.SQName, this.composedName, sqName);
    this.composedName = sqName;
  }

  protected readonly createLead = () => this.showPopup();

  protected showPopup(): void {
    const lead = this.lead();
    void this.submit({
      checks: leadChecks(lead),
      send: async (once) => {
        const customer = customerRecord(lead, this.user.stored());
        const look = { ...CREATING, failure: 'Customer creation failed !!!' };
        const site = siteCreateRecord(lead, this.user.stored());
        const known = this.sites.of(site.CUST_ID);
        // If this read fails, the user learns so when the site is created, which waits for it.
        known.catch(() => undefined);
        await once(JSON.stringify(customer), () => this.customers.create(customer, look));
        await this.sites.create(site, CREATING, known);
      },
      done: () => this.openAnew('LeadcapturePage'),
    });
  }
}
