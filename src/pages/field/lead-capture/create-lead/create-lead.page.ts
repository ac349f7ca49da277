import { Component, computed, inject, linkedSignal, signal, viewChild } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { trimCustomer } from '@components/customer/customer-rules';
import { CopyToDirective } from '@components/form/copy-to.directive';
import { DateFieldComponent } from '@components/form/date-field.component';
import { FieldComponent } from '@components/form/field.component';
import { trimControls } from '@components/form/rules';
import { SearchPickComponent } from '@components/form/search-pick.component';
import { SelectComponent } from '@components/form/select.component';
import { PageHeaderComponent } from '@components/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/navigation/popover.service';
import { storedText } from '@services/records/customer-form';
import { Customers } from '@services/records/customers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { MasterData, type MasterRow } from '@services/requests/master-data';
import { accepted, nonEmpty } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { backEndDate, today } from '@services/values/dates';
import { subDays } from 'date-fns';
import {
  architectRules,
  emptyLead,
  knownCustomer,
  leadCreateRequest,
  leadRules,
  NO_ARCHITECT,
  NO_REFERRAL,
  NOT_ASKED,
  quantitySuffix,
  referralRules,
} from './new-lead';

/** Records a new enquiry: first its customer, then the lead. */
@Component({
  selector: 'page-create-lead',
  imports: [
    CopyToDirective,
    DateFieldComponent,
    FieldComponent,
    FormField,
    FormRoot,
    IonContent,
    PageHeaderComponent,
    SearchPickComponent,
    SelectComponent,
  ],
  templateUrl: './create-lead.page.html',
})
export class CreateLeadPage {
  private readonly content = viewChild.required(IonContent);
  private readonly http = inject(HttpHelper);
  private readonly masterData = inject(MasterData);
  private readonly customers = inject(Customers);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly dialogs = inject(Dialogs);
  private readonly popovers = inject(PopoverService);
  private readonly navigation = inject(Navigation);
  private readonly send = submitter();

  protected readonly user = inject(UserService);
  protected readonly dealarCode = signal(this.user.DEALER_CODE());
  protected readonly submitted = signal(false);
  protected readonly minDate = today();
  protected readonly previousTwoDay = backEndDate(subDays(new Date(), 2));

  private readonly projectTypes = signal<string[]>([]);
  protected readonly projectTypeList = computed(() => this.projectTypes().map((VALUE) => ({ VALUE })));
  protected readonly textOfType = (row: MasterRow) => row.VALUE;
  protected readonly priorityList = signal<string[]>([]);
  protected readonly solList = signal<string[]>([]);

  private readonly lead = signal(emptyLead());
  protected readonly createLeadForm = form(this.lead, leadRules);
  protected readonly isReferralSelected = computed(
    () => this.lead().sourceLead.toLowerCase() === 'customer referral',
  );
  protected readonly isAIDLeadSelected = computed(() => this.lead().sourceLead === 'AID(Tessra Pro)');
  // Each of the two is emptied when its section comes or goes.
  private readonly referral = linkedSignal({
    source: this.isReferralSelected,
    computation: () => NO_REFERRAL,
  });
  private readonly architect = linkedSignal({
    source: this.isAIDLeadSelected,
    computation: () => NO_ARCHITECT,
  });
  protected readonly referralForm = form(this.referral, referralRules);
  protected readonly AIDForm = form(this.architect, architectRules);

  private quantity = '';
  /** The last number whose customer was found, or was created for a lead that then failed. */
  private knownMobile?: string;

  constructor() {
    void this.masterData.fillInTurn({ PROJECT_TYPE: this.projectTypes, PROJECT_PRIORITY: this.priorityList });
    void this.getSolList();
  }

  protected async mobileInput(mobile: string): Promise<void> {
    if (!/^\d{10}$/.test(mobile)) return;
    const { customer, pincode } = this.createLeadForm;
    // These two are out of sight, and must not pass from one customer to the next.
    customer().value.update((typed) => ({ ...typed, ...NOT_ASKED }));
    try {
      const found = await this.loader.during(this.customers.find(mobile));
      if (!found || mobile !== this.lead().primaryMob) return;
      this.knownMobile = mobile;
      this.toasts.showToast('Existing Customer');
      customer().value.set(knownCustomer(found));
      pincode().value.set(storedText(found.PINCODE));
      customer().markAsTouched();
      pincode().markAsTouched();
    } catch (failure) {
      this.toasts.showFailure(failure);
    }
  }

  protected async selectPType({ VALUE: type }: MasterRow): Promise<void> {
    const { projectType, SQName, priority } = this.createLeadForm;
    const billingName = this.lead().customer.billingName.trim();
    if (billingName) SQName().value.set(`${billingName}-${type.trim()}`);

    const { from, quantity } = await this.popovers.openQuantityPopover();
    // Back in the project type, the focus would open the suggestions again.
    priority().focusBoundControl();
    if (from !== 'submit') return;
    this.quantity = quantity;
    projectType().value.set(type + quantitySuffix(quantity));
  }

  protected submit(): void {
    this.submitted.set(true);
    trimCustomer(this.createLeadForm.customer);
    trimControls(this.createLeadForm.SQName);
    this.createLeadForm().markAsTouched();
    if (this.createLeadForm().invalid()) return;

    const problem = this.findProblem();
    if (problem) return void this.dialogs.notice(undefined, problem);
    void this.send({
      send: () => this.createCustomer().then(() => this.createLead()),
      success: 'Lead has been captured successfully',
      done: () => this.navigation.moveOnTo('LeadCaptureListPage'),
    });
  }

  /** The checks that don't disable Submit. What fails is brought into sight. */
  private findProblem(): string | undefined {
    if (!this.quantity) return 'Please enter quantity';
    // No working dealer means all of them too.
    if (['all', ''].includes(this.dealarCode().toLowerCase())) {
      void this.content().scrollToTop();
      return "Dealer code cannot be 'All'.Please change the other dealer code to proceed.";
    }
    const problem = this.findSourceProblem();
    if (problem) void this.content().scrollToBottom();
    return problem;
  }

  private findSourceProblem(): string | undefined {
    const { referralForm, AIDForm } = this;
    if (this.isReferralSelected()) {
      trimControls(referralForm.custReferralName, referralForm.custReferralEmail);
      referralForm().markAsTouched();
      if (referralForm().invalid()) return 'Please provide valid Customer Referral details.';
    } else if (this.isAIDLeadSelected()) {
      trimControls(AIDForm.architectName, AIDForm.tessraProID);
      if (AIDForm().invalid()) return 'Please provide valid Architect and TessraPro ID details.';
    }
    return undefined;
  }

  private async getSolList(): Promise<void> {
    this.solList.set(await this.loader.during(this.masterData.leadSources()));
    this.createLeadForm.sourceLead().value.set(this.solList()[0] ?? '');
  }

  private async createCustomer(): Promise<void> {
    const { primaryMob, customer, pincode } = this.lead();
    const reply = await this.customers.create(primaryMob, customer, {
      DEALER_CODE: this.dealarCode(),
      PINCODE: pincode,
    });
    // The service may refuse to create a customer twice; a known one can have another lead all the same.
    if (primaryMob !== this.knownMobile) accepted(reply);
    this.knownMobile = primaryMob;
  }

  private async createLead(): Promise<unknown> {
    const request = leadCreateRequest(
      {
        ...this.lead(),
        ...this.referral(),
        ...this.architect(),
        quantity: this.quantity,
        dealarCode: this.dealarCode(),
      },
      this.user.USERNAME(),
    );
    return nonEmpty(await this.http.postMethod(ApiEndpoints.createLead, request));
  }
}
