import { Component, inject, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { type Tab, TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { AlreadyTold } from '@services/feedback/toasts';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser, screenMover } from '@services/navigation/screen-hooks';
import { NewLeads } from '@services/records/lead-capture/new-leads';
import { MasterData } from '@services/requests/master-data';
import { describeFailure, isRefusal } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { submitter } from '@services/writes/submitter';
import { type CrossLeadKind, crossLeadRequest, crossLeadRules, emptyCrossLead } from './cross-lead';

/** Passes a new customer, or a lead that exists already, to another unit of the company. */
@Component({
  selector: 'page-cross-lead',
  imports: [
    ByButtonOnlyDirective,
    DateFieldComponent,
    DigitsOnlyDirective,
    FieldComponent,
    FormField,
    FormRoot,
    IonContent,
    NeedsDirective,
    PageHeaderComponent,
    SelectComponent,
    TabBarComponent,
  ],
  templateUrl: './cross-lead.page.html',
  // From three columns on, the address stands beside the four short fields.
  styles: '@media (width >= 1024px) { .double { grid-row: span 2; grid-template-rows: auto 1fr; } }',
})
export class CrossLeadPage {
  private readonly leads = inject(NewLeads);
  private readonly user = inject(UserService);
  private readonly dialogs = inject(Dialogs);
  private readonly moveOnTo = screenMover();
  private readonly closeScreen = screenCloser();
  private readonly send = submitter();
  private readonly crossLead = signal(emptyCrossLead('new'));

  protected readonly tabs: Tab<CrossLeadKind>[] = [
    { value: 'new', label: 'New' },
    { value: 'existing', label: 'Existing' },
  ];
  protected readonly form = form(this.crossLead, crossLeadRules);
  protected readonly submitted = signal(false);
  protected readonly minDate = today;
  /** The units to choose from. These two are offered even if the list can't be read. */
  protected readonly sendLeadType = signal(['MARVO', 'ZOREZ']);
  protected readonly prodCategoryList = signal<string[]>([]);

  private readonly mayDrop = askBeforeLeaving(() => this.form().dirty());

  constructor() {
    const masterData = inject(MasterData);
    void masterData.options('SEND_LEAD_TO').then((units) => units.length && this.sendLeadType.set(units));
    void masterData.options('PROD_CATEGORY').then((categories) => this.prodCategoryList.set(categories));
  }

  protected async segmentChanged(kind: CrossLeadKind): Promise<void> {
    if (kind === this.crossLead().kind || !(await this.mayDrop())) return;
    this.submitted.set(false);
    this.form().reset(emptyCrossLead(kind));
  }

  protected submit(): void {
    const { custName, presentAddress, email } = this.form.customer;
    this.submitted.set(true);
    trimControls(custName, presentAddress, email);
    void this.send({
      form: this.form,
      send: () => this.leads.passOn(crossLeadRequest(this.crossLead(), this.user.DEALER_CODE())),
      failed: (failure) => this.failureAlert(failure),
      success: 'Lead has been captured successfully',
      takesAlong: undefined,
      done: () => this.moveOnTo('LeadCaptureListPage').then(this.closeScreen),
    });
  }

  /** With an error status, the service names its reason by a code. Its underscores are shown as blanks. */
  private failureAlert(failure: unknown): void {
    if (failure instanceof AlreadyTold) return;
    const reason = describeFailure(failure);
    const message = isRefusal(failure) ? reason : reason.replaceAll('_', ' ');
    void this.dialogs.failureAlert(message);
  }
}
