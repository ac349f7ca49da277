import { Component, inject, input, viewChild } from '@angular/core';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks';
import { BookedAmounts } from '@components/design/quotation/booked-amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { submitter } from '@services/feedback/submitter';
import type { LeadInfo } from '@services/records/leads/lead';
import { UserService } from '@services/session/user.service';
import { logOrderUpdate } from './log-order-update';

/** A lead while the desk logs its order. When the desk has handed it back, its designer corrects the amounts. */
@Component({
  selector: 'page-order-logging-detail',
  imports: [
    DayPipe,
    DetailFrameComponent,
    FastTrackComponent,
    NeedsDirective,
    QuotationAmountsComponent,
    UnitTypeComponent,
  ],
  templateUrl: './order-logging-detail.page.html',
})
export class OrderLoggingDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly frame = viewChild.required(DetailFrameComponent);

  protected readonly detail = new LeadDetail({
    leadId: this.leadId,
    dealerCode: this.dealerCode,
    stages: ['ORDER_LOGGING'],
    mayEdit: MAY_EDIT.everybody,
    customerFields: 'namesAndAlternateEmail',
  });
  protected readonly amounts = new BookedAmounts(this.detail, this.submit);

  protected maySave(lead: LeadInfo): boolean {
    const { designationIsOwnerGroup, designationEndsInOwnerGroup } = MAY_EDIT;
    const isOwner = designationIsOwnerGroup(lead, this.user) || designationEndsInOwnerGroup(lead, this.user);
    return isOwner || this.user.ISADMIN();
  }

  protected submitConfirm(): void {
    void this.submit({
      confirm: 'Do you want to send the site for Order logging? You will lose control of this site',
      send: () => this.detail.step((lead) => logOrderUpdate(lead, this.user.USERNAME()), 'put'),
      success: 'Your Order is logged.',
      done: () => this.frame().back(),
    });
  }
}
