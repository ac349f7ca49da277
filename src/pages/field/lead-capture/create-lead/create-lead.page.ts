import {
  afterNextRender,
  Component,
  type ElementRef,
  inject,
  Injector,
  signal,
  viewChild,
} from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { trimCustomer } from '@components/lead-capture/customer/customer-rules';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { CopyToDirective } from '@components/ui/form/copy-to.directive';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser, screenMover } from '@services/navigation/screen-hooks';
import type { CustomerRecord } from '@services/records/lead-capture/customer';
import { Customers } from '@services/records/lead-capture/customers';
import { NewLeads } from '@services/records/lead-capture/new-leads';
import { isRefusal } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { previousTwoDay, today } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { mergeEntries } from '@services/values/merge';
import { untilChanged } from '@services/values/until-changed';
import type { Once } from '@services/writes/half-done';
import { submitter } from '@services/writes/submitter';
import { emptyLead, knownCustomer, leadCreateRequest, leadRules, NOT_ASKED } from './new-lead';
import { ProjectSectionComponent } from './project-section.component';
import { SourceSectionComponent } from './source-section.component';

/**
 * Records a new enquiry: first its customer, then the lead. As in any long form, its sections are components that each
 * take a branch of its model.
 */
@Component({
  selector: 'page-create-lead',
  imports: [
    ByButtonOnlyDirective,
    CopyToDirective,
    DateFieldComponent,
    DigitsOnlyDirective,
    FieldComponent,
    FormField,
    FormRoot,
    IonContent,
    NeedsDirective,
    PageHeaderComponent,
    ProjectSectionComponent,
    SelectComponent,
    SourceSectionComponent,
  ],
  templateUrl: './create-lead.page.html',
})
export class CreateLeadPage {
  private readonly page = viewChild.required<ElementRef<HTMLElement>>('page');
  private readonly source = viewChild.required(SourceSectionComponent);
  private readonly injector = inject(Injector);
  private readonly leads = inject(NewLeads);
  private readonly customers = inject(Customers);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly dialogs = inject(Dialogs);
  private readonly moveOnTo = screenMover();
  private readonly closeScreen = screenCloser();
  private readonly send = submitter();

  protected readonly user = inject(UserService);
  protected readonly submitted = signal(false);
  protected readonly minDate = today;
  protected readonly previousTwoDay = previousTwoDay;

  private readonly dealerCode = this.user.DEALER_CODE();
  private readonly lead = untilChanged(() => emptyLead(this.dealerCode));
  protected readonly createLeadForm = form(this.lead, leadRules);
  /** The stored customer with the number that was typed last. A save changes only what was typed anew. */
  private known?: CustomerRecord;

  constructor() {
    askBeforeLeaving(() => this.createLeadForm().dirty());
  }

  protected async mobileInput(mobile: string): Promise<void> {
    if (!/^\d{10}$/.test(mobile)) return;
    const { customer, pincode } = this.createLeadForm;
    // Age and occupation aren't on the screen, and must not pass from one customer to the next.
    customer().value.update((typed) => ({ ...typed, ...NOT_ASKED }));
    const [before, pincodeBefore] = [customer().value(), pincode().value()];
    try {
      const found = await this.loader.during(this.customers.find(mobile));
      if (!found || mobile !== this.lead().primaryMob) return;
      this.known = { ...found, MOBILE_NUMBER_PRIMARY: mobile };
      this.toasts.showToast('Existing Customer');
      // What has been typed since the number is newer than the stored values, so it stays.
      customer().value.update((typed) => mergeEntries(typed, before, knownCustomer(found)));
      pincode().value.update((typed) => (typed === pincodeBefore ? textOf(found.PINCODE) : typed));
      customer().markAsTouched();
      pincode().markAsTouched();
    } catch (failure) {
      // There may still be a customer with this number. Then only what is typed may change.
      const { custAge: CUSTOMER_AGE, custOccupation: CUSTOMER_OCCUPATION } = NOT_ASKED;
      this.known = { MOBILE_NUMBER_PRIMARY: mobile, CUSTOMER_AGE, CUSTOMER_OCCUPATION };
      this.toasts.showFailure(failure);
    }
  }

  protected submit(): void {
    const { customer, project } = this.createLeadForm;
    this.submitted.set(true);
    trimCustomer(customer);
    trimControls(project.projectType, project.SQName);
    this.createLeadForm().markAsTouched();
    if (this.createLeadForm().invalid()) return;

    const problem = this.findProblem();
    if (problem) return void this.dialogs.notice(undefined, problem);
    void this.send({
      send: (once) => this.createLead(once),
      success: ['Lead has been captured successfully', ...this.whereItIs()],
      takesAlong: undefined,
      done: () => this.moveOnTo('LeadCaptureListPage').then(this.closeScreen),
    });
  }

  /** Says where the new lead is, since lists and searches show only those of the working dealer. */
  private whereItIs(): string[] {
    const [dealer, working] = [this.lead().dealarCode, this.user.DEALER_CODE()];
    if (['all', '', dealer.toLowerCase()].includes(working.toLowerCase())) return [];
    return [`It is with the dealer ${dealer}. Choose that dealer code in the side menu to see it.`];
  }

  /** Finds the problems that don't switch "Submit" off, and scrolls to their fields. */
  private findProblem(): string | undefined {
    const { project, dealarCode } = this.lead();
    if (!project.quantity) return 'Please enter quantity';
    // An empty code also stands for all dealers, as there is no working dealer then.
    if (['all', ''].includes(dealarCode.toLowerCase())) {
      this.page().nativeElement.scrollIntoView();
      return "Dealer code cannot be 'All'.Please change the other dealer code to proceed.";
    }
    const problem = this.source().findProblem();
    // Scrolls after the messages are drawn, since they make the screen longer.
    if (problem)
      afterNextRender(() => this.page().nativeElement.scrollIntoView({ block: 'end' }), {
        injector: this.injector,
      });
    return problem;
  }

  private async createCustomer(): Promise<void> {
    const { primaryMob, customer, dealarCode, pincode } = this.lead();
    const ofNewLead = { DEALER_CODE: dealarCode, PINCODE: pincode };
    try {
      const known = this.known?.MOBILE_NUMBER_PRIMARY === primaryMob ? this.known : undefined;
      await this.customers.create(primaryMob, customer, ofNewLead, known);
    } catch (failure) {
      // The service may refuse a customer that it already has, but such a customer can have another lead.
      const isKnown = isRefusal(failure) && (await this.customers.find(primaryMob).catch(() => undefined));
      if (!isKnown) throw failure;
    }
  }

  private async createLead(once: Once): Promise<unknown> {
    // Built before the customer is stored, since the form can still be changed meanwhile.
    const request = leadCreateRequest(this.lead(), this.source().details(), this.user.USERNAME());
    await once('customer', () => this.createCustomer(), JSON.stringify(this.lead()));
    return this.leads.create(request);
  }
}
