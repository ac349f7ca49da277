import { Component, computed, inject, input } from '@angular/core';
import { BookedAmounts } from '@components/design/quotation/booked-amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { whyReadOnly } from '@components/leads/detail-frame/holders';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks.component';
import { ReturnedLeadComponent } from '@components/queries/returned-lead.component';
import { ListedFactComponent } from '@components/ui/cards/fact.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { DayPipe } from '@components/ui/values/value-pipes';
import { HandOverConsent, nextTeamStep } from '@services/design-platform/hand-over-consent';
import { Loader } from '@services/feedback/loader';
import { followWrites } from '@services/navigation/follow-writes';
import { onScreenEnter, screenMover } from '@services/navigation/screen-hooks';
import {
  type PaymentDetailsRecord,
  paymentOf,
  SEVENTY_PERCENT_LEGS,
} from '@services/records/book-kitchen/payment-details';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { SiteHistory } from '@services/records/leads/site-history';
import { allOf, Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { type Needs, toldBy } from '@services/values/needs';
import { submitter } from '@services/writes/submitter';
import { PaymentLegComponent } from './payment-leg.component';

const REJECTED = 'HO_TECHCHECK_REQUEST_REJECTED';

/** A lead while the head office checks its design. Once that is approved and 70% are paid, the order is logged. */
@Component({
  selector: 'page-ho-tech-check-detail',
  imports: [
    DayPipe,
    DetailFrameComponent,
    FastTrackComponent,
    IconComponent,
    ListedFactComponent,
    LoadFailedComponent,
    NeedsDirective,
    PaymentLegComponent,
    QuotationAmountsComponent,
    ReturnedLeadComponent,
    UnitTypeComponent,
  ],
  templateUrl: './ho-tech-check-detail.page.html',
})
export class HoTechCheckDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly records = inject(PaymentRecords);
  private readonly siteHistory = inject(SiteHistory);
  private readonly leads = inject(Leads);
  private readonly consent = inject(HandOverConsent);
  private readonly loader = inject(Loader);
  private readonly moveOnTo = screenMover();
  private readonly submit = submitter();
  private readonly handOn = nextTeamStep(this.submit, () => this.detail.hasMovedOn());

  protected readonly user = inject(UserService);
  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['HO_TECH_CHECK'],
    mayEdit: MAY_EDIT.everybody,
    customerFields: 'namesAndAlternateEmail',
    loaded: (lead) => this.loaded(lead),
  });
  protected readonly amounts = new BookedAmounts(this.detail, this.submit);

  /** The lead's steps at the tech check. */
  protected readonly history = new ToldLookup<LeadInfo[]>();
  protected readonly isApproved = computed(() =>
    this.history.shown()?.some((step) => step.LAST_UPDATE_ACTIVITY === 'HO_TECHCHECK_REQUEST_APPROVED'),
  );
  /** Whether the tech check has rejected the lead, and no query has answered that since. */
  protected readonly isRejected = computed(() => {
    const last = this.history
      .shown()
      ?.findLast(({ LAST_UPDATE_ACTIVITY: it }) => it === REJECTED || it === 'QUERIES');
    return last?.LAST_UPDATE_ACTIVITY === REJECTED;
  });
  protected readonly payments = new Lookup<PaymentDetailsRecord[]>();
  protected readonly reads = allOf(this.history, this.payments);
  protected readonly paymentOf = paymentOf;

  protected readonly legs = Object.values(SEVENTY_PERCENT_LEGS);
  private readonly mayLog = computed(() => {
    const lead = this.detail.lead();
    return !!lead && MAY_EDIT.designationContainsOwnerGroup(lead, this.user);
  });
  protected readonly mayQuote = computed(() => this.user.ISADMIN() || this.mayLog());
  protected readonly needs = computed((): Needs => ({
    'its designer to log it': this.mayLog(),
    'the approval of the tech check': toldBy(this.history, this.isApproved()),
    ...Object.fromEntries(
      this.legs.map((leg) => [`70% ${leg}`, toldBy(this.payments, paymentOf(this.payments.shown(), leg))]),
    ),
  }));
  protected readonly barred = computed(() => {
    const lead = this.detail.lead();
    return lead && !this.mayQuote() ? whyReadOnly(lead, this.user) : undefined;
  });

  constructor() {
    onScreenEnter(() => this.payments.renew(() => this.records.getPaymentInfo(this.leadId(), '70%')));
    followWrites(this.leadId, () => this.payments.retry());
  }

  protected logOrder(lead: LeadInfo): void {
    void this.handOn({
      lead,
      consent: {
        consequence: ' and site will be transferred to OL Team',
        question: 'Are you sure you want to Log the order ?',
      },
      // Nothing typed is sent: the order is logged with the stored total.
      takesAlong: [],
      send: () => this.leads.handOver(lead, { activity: 'LOG_ORDER' }),
      success: 'The lead has been moved to Order Logging stage.',
      done: () => this.moveOnTo('OrderLoggingListPage'),
    });
  }

  private loaded(lead: LeadInfo): void {
    this.consent.foresee(lead);
    // The loader opens only for the first read. After a save, people go on typing.
    const isFirst = this.history.shown() === undefined;
    void this.history.renew(() => (isFirst ? this.loader.during(this.stepsOf(lead)) : this.stepsOf(lead)));
  }

  private async stepsOf(lead: LeadInfo): Promise<LeadInfo[]> {
    return (await this.siteHistory.getSiteHistory(lead))['HO_TECH_CHECK'] ?? [];
  }
}
