import { Component, inject, input } from '@angular/core';
import { BookedAmounts } from '@components/design/quotation/booked-amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks.component';
import { ReturnedLeadComponent } from '@components/queries/returned-lead.component';
import { ListedFactComponent } from '@components/ui/cards/fact.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { SiteHistory } from '@services/records/leads/site-history';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { submitter } from '@services/writes/submitter';
import { logOrderUpdate } from './log-order-update';

const REJECTED = 'LOG_ORDER_REQUEST_REJECTED';

/** A lead while the desk logs its order. When the desk has handed it back, its designer corrects the amounts. */
@Component({
  selector: 'page-order-logging-detail',
  imports: [
    DayPipe,
    DetailFrameComponent,
    FastTrackComponent,
    ListedFactComponent,
    LoadFailedComponent,
    NeedsDirective,
    QuotationAmountsComponent,
    ReturnedLeadComponent,
    UnitTypeComponent,
  ],
  templateUrl: './order-logging-detail.page.html',
})
export class OrderLoggingDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly user = inject(UserService);
  private readonly siteHistory = inject(SiteHistory);
  private readonly submit = submitter();
  private readonly closeScreen = screenCloser();

  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['ORDER_LOGGING'],
    mayEdit: MAY_EDIT.everybody,
    customerFields: 'namesAndAlternateEmail',
    loaded: (lead) => this.isReturned(lead) && this.reason.load(() => this.reasonOf(lead)),
  });
  /** Why the desk has returned the order. Empty when it has only asked something. */
  protected readonly reason = new Lookup<string>();
  protected readonly amounts = new BookedAmounts(this.detail, this.submit);

  protected maySave(lead: LeadInfo): boolean {
    const { designationIsOwnerGroup, designationEndsInOwnerGroup } = MAY_EDIT;
    const isOwner = designationIsOwnerGroup(lead, this.user) || designationEndsInOwnerGroup(lead, this.user);
    return isOwner || this.user.ISADMIN();
  }

  protected isReturned(lead: LeadInfo): boolean {
    return lead.OWNER_GROUP === 'DESIGNER' && this.maySave(lead) && !this.detail.hasMovedOn();
  }

  protected submitConfirm(): void {
    void this.submit({
      confirm: 'Do you want to send the site for Order logging? You will lose control of this site',
      takesAlong: [],
      send: () => this.detail.step((lead) => logOrderUpdate(lead, this.user.USERNAME()), { channel: 'put' }),
      success: 'Your Order is logged.',
      done: this.closeScreen,
    });
  }

  private async reasonOf(lead: LeadInfo): Promise<string> {
    const history = await this.siteHistory.getSiteHistory(lead);
    const last = history['ORDER_LOGGING']?.findLast(
      (step) => step.LAST_UPDATE_ACTIVITY === REJECTED || step.LAST_UPDATE_ACTIVITY === 'QUERIES',
    );
    const isRejected = !last || last.LAST_UPDATE_ACTIVITY === REJECTED;
    return (isRejected && (last?.OL_REJECTED_REASON || lead.OL_REJECTED_REASON)) || '';
  }
}
