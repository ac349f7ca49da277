import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { DispatchMemoComponent } from '@components/dispatch/dispatch-memo.component';
import { OrderBlockComponent } from '@components/dispatch/order-block.component';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FactComponent } from '@components/ui/cards/fact.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { screenMover } from '@services/navigation/screen-hooks';
import { THIRTY_PERCENT_KINDS } from '@services/records/book-kitchen/payment-details';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { Notifications } from '@services/records/home/notifications';
import type { LeadInfo } from '@services/records/leads/lead';
import { day, leadForm } from '@services/records/leads/lead-form';
import { DESIGNERS, SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import type { Needs } from '@services/values/needs';
import { submitter } from '@services/writes/submitter';
import { ManufacturingGates } from './manufacturing-gates';
import { dispatchMove, followUpSave } from './manufacturing-requests';
import { ManufacturingRoutes } from './manufacturing-routes';

const FOLLOW_UP = leadForm({ followUpDate: day('FOLLOWUP_DATE', 'FOLLOWUP_DATE_FORMATED') });

/** A lead while its kitchen is made: the designer records the 30% payment, and the supervisor has it dispatched. */
@Component({
  selector: 'page-manufacturing-detail',
  imports: [
    DateFieldComponent,
    DetailFrameComponent,
    DispatchMemoComponent,
    FactComponent,
    FastTrackComponent,
    FieldComponent,
    FormField,
    IconComponent,
    LoadFailedComponent,
    NeedsDirective,
    NgTemplateOutlet,
    OrderBlockComponent,
    StepRowComponent,
    UnitTypeComponent,
  ],
  templateUrl: './manufacturing-detail.page.html',
  styles: `
    .card {
      align-content: center;
    }
  `,
})
export class ManufacturingDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly payments = inject(PaymentRecords);
  private readonly notifications = inject(Notifications);
  private readonly submit = submitter();
  private readonly moveOnTo = screenMover();

  protected readonly user = inject(UserService);
  protected readonly isDesigner = this.user.isOneOf(DESIGNERS);
  protected readonly isSupervisor = this.user.isOneOf(SUPERVISORS);
  /** True for the older channel, which has neither payment nor instructions nor readiness form. */
  protected readonly skipsGates = this.user.isOneOf(['OLD_ZAZA_SUPERVISOR']);
  protected readonly maySave = this.isDesigner || this.user.ISADMIN();
  protected readonly mayDispatch = this.isSupervisor || this.user.ISADMIN();

  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['ORDER_LOG'],
    mayEdit: MAY_EDIT.everybody,
    customerFields: 'names',
    loaded: (lead) => this.gates.readSite(lead),
  });
  private readonly designer = new DesignerDesignation(this.detail.lead);
  protected readonly gates: ManufacturingGates = new ManufacturingGates(this.leadId, this.detail.lead);
  protected readonly routes = new ManufacturingRoutes(this.gates);
  protected readonly paymentRows = [
    { from: 'dealer', name: 'Debit From Dealer' },
    { from: 'customer', name: 'Customer/Dealer Paid To Zivav' },
  ] as const;
  protected readonly salesOrderNo = computed(() => this.detail.lead()?.SO_NUMBER?.replaceAll('|', ', '));

  protected readonly minDate = today;
  private readonly followUp = this.detail.draft(FOLLOW_UP);
  protected readonly form = form(this.followUp.entries, (path) =>
    disabled(path, { when: () => this.detail.isReadOnly() }),
  );

  protected needsForDispatch(): Needs | string {
    if (!this.mayDispatch) return 'The supervisor initiates the dispatch.';
    return this.skipsGates ? {} : this.gates.needs();
  }

  protected generateReceipt(lead: LeadInfo): void {
    void this.payments.generateReceipt(lead.SITE_ID, THIRTY_PERCENT_KINDS.customer);
  }

  protected designerSave(): void {
    void this.submit({
      letsTypeOn: true,
      send: () =>
        this.detail.step((lead, typed) =>
          followUpSave(lead, typed(this.followUp).followUpDate, this.user.USERNAME()),
        ),
      toast: 'Data Saved Successfully.',
    });
  }

  protected confirmSubmitAlert(lead: LeadInfo): void {
    void this.submit({
      confirm: 'Do you want to move this site to dispatch stage?',
      takesAlong: [this.followUp],
      send: () => this.supervisorSubmit(lead),
      success: 'The lead has been moved to dispatch stage.',
      done: () => this.moveOnTo('DispatchListPage'),
    });
  }

  private async supervisorSubmit(lead: LeadInfo): Promise<void> {
    await this.detail.step((current, typed) =>
      dispatchMove({ ...current, ...FOLLOW_UP.changes(typed(this.followUp), current) }, this.user.USERNAME()),
    );
    const to = (NOTIFICATION_SENT_TO_DESIGNATION: string) => ({
      NOTIFICATION_SENT_TO_DESIGNATION,
      NOTIFICATION_SENT_FROM_DESIGNATION: 'SUPERVISOR',
      LAST_ACTION_PERFORMED: 'Site moved from Manufacturing to Dispatch',
      CURRENT_STAGE: 'DISPATCH' as const,
      SITE_ID: Number(lead.SITE_ID),
    });
    void this.notifications.announce(lead, to(this.designer.sendToDesignation()), to('D&O'));
  }
}
