import { computed, inject, linkedSignal, signal, type Signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { amountRules, AMOUNTS, checkAmounts, totalWith } from '@components/design/quotation/amounts';
import { DeskDialogs, reasonAsker, whenMoved } from '@components/desks/detail/desk-steps';
import { Draft } from '@components/leads/draft';
import { nextTeamStep } from '@services/design-platform/hand-over-consent';
import { ErpOrders } from '@services/design-platform/quotations/erp-orders';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { followWrites, OTHERS } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Desks } from '@services/records/desks/desks';
import type { OlDeskRow, OlEntries } from '@services/records/desks/ol-order';
import { appOf, initiation, olAmountUpdate } from '@services/records/desks/ol-updates';
import { Notifications } from '@services/records/home/notifications';
import type { LeadInfo } from '@services/records/leads/lead';
import { concerns, moves, onLeadStored } from '@services/records/leads/lead-changes';
import { prefilled } from '@services/records/leads/lead-form';
import { Leads } from '@services/records/leads/leads';
import { whyMoved } from '@services/records/leads/place';
import { UserService } from '@services/session/user.service';
import { keptAmount } from '@services/values/amounts';
import { backEndDate } from '@services/values/dates';
import { mergeEntries } from '@services/values/merge';
import { toldBy } from '@services/values/needs';
import { Changes } from '@services/writes/changes';
import { EACH_TRY } from '@services/writes/half-done';
import { type Check, submitter } from '@services/writes/submitter';
import { ErpQuotation } from './erp-quotation';
import { needsForOrder, openPoints } from './order-rules';
import { SoDocuments } from './so-documents';

const DATE_NAMES = { OL_OVERDUE_DATE_FORMATED: 'Overdue Date', ZOREZ_PO_DATE_FORMATED: 'ZOREZ PO Date' };
const NOT_RECORDED = 'Unexpected Error Occured Please try again later.!!';

/** What can change while the desk has an order. The next write sends it again, so it must be current. */
// prettier-ignore
const DESK_FIELDS = [
  'OWNER', 'BOOKING_AMOUNT', 'INSTALLATION_AMOUNT', 'TOTAL_SITE_VALUE', 'OL_OVERDUE_DATE_FORMATED',
  'ZOREZ_PO_DATE_FORMATED', 'SAP_B1_QUOTATION_NO', 'SEND_TO_S4_CLICKED',
] as const;

const savedIn = (change: Partial<OlDeskRow>): Partial<OlDeskRow> =>
  Object.fromEntries(DESK_FIELDS.filter((field) => field in change).map((field) => [field, change[field]]));

type OrderDate = keyof typeof DATE_NAMES;

const DATES = prefilled((order?: OlDeskRow): Record<OrderDate, string> => ({
  OL_OVERDUE_DATE_FORMATED: backEndDate(order?.OL_OVERDUE_DATE_FORMATED),
  ZOREZ_PO_DATE_FORMATED: backEndDate(order?.ZOREZ_PO_DATE_FORMATED),
}));

/**
 * An order and the desk's steps on it. The screen holds it, so that what was saved or typed is kept while
 * another tab is open.
 */
export class DeskOrder {
  private readonly changes = inject(Changes);
  private readonly desks = inject(Desks);
  private readonly leads = inject(Leads);
  private readonly erp = inject(ErpOrders);
  private readonly notifications = inject(Notifications);
  private readonly alerts = inject(Dialogs);
  private readonly dialogs = inject(DeskDialogs);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly askReason = reasonAsker(this.submit);
  private readonly back = screenCloser();
  /** The order as it came from the list, with all that has been saved since. */
  private readonly row = linkedSignal(() => this.listed());
  readonly siteData = this.row.asReadonly();

  private readonly amounts = new Draft(AMOUNTS, this.siteData);
  private readonly dates = new Draft(DATES, this.siteData);
  private readonly quotationNo = signal('');
  readonly amountsForm = form(this.amounts.entries, amountRules);
  readonly datesForm = form(this.dates.entries);
  readonly quotationNoForm = form(this.quotationNo);
  readonly quotation = new ErpQuotation(this.siteData);
  readonly soDocuments = new SoDocuments(this.siteData);
  readonly hasMoved = whenMoved(this.siteData);
  private readonly handOn = nextTeamStep(this.submit, this.hasMoved);
  /** Whether the ERP has been asked for a quotation. Until then, the order offers both ways to do that. */
  readonly isQuotationRequested = computed(() => this.erp.isQuoted(this.row()));
  readonly isAskedAgain = computed(() => this.erp.isAskedAgain(this.row()));
  readonly needs = computed(() => ({
    'SO document': toldBy(this.soDocuments.lookup, this.soDocuments.SoDocumentUploaded()),
    ...needsForOrder(this.row()),
  }));

  constructor(private readonly listed: Signal<OlDeskRow>) {
    // Takes in what is saved elsewhere too, such as an assignment, or a save of an earlier visit that ends
    // only now.
    onLeadStored(
      (change) => concerns(change, this.row()) && !moves(change, this.row()) && this.takeIn(savedIn(change)),
    );
    // The ERP's answers come only with the desk's list, so the order is read from there.
    followWrites(
      OTHERS,
      () => openPoints(this.row(), this.isQuotationRequested()).length && this.readAnswers(),
    );
    const asks = (name: string, draft: object, exist: () => boolean) =>
      askBeforeLeaving(() => !this.hasMoved() && exist(), { name, draft });
    asks('the amounts', this.amounts, this.amounts.hasChanged);
    asks('the dates', this.dates, this.dates.hasChanged);
    asks('the quotation number', this.quotationNo, () => !!this.quotationNo().trim());
  }

  async updateAmount(): Promise<void> {
    await this.submit({
      checks: checkAmounts(this.amounts.entries(), this.row()),
      send: () =>
        this.leads.step(this.row(), (lead) =>
          olAmountUpdate({ ...this.row(), ...lead, ...this.amountsOn(lead) }, this.user.USERNAME()),
        ),
      toast: 'Quotation Amount Updated Successfully.',
    });
  }

  async saveDate(date: OrderDate, day: string): Promise<void> {
    await this.submit({
      send: () => this.confirmOLUpdate({ [date]: day }),
      failureText: NOT_RECORDED,
      toast: `${DATE_NAMES[date]} Submitted Successfully.`,
    });
  }

  submitB1QuotationNo(): Promise<void> {
    const number = this.quotationNo().trim();
    return this.requestQuotation(
      () => this.quotation.toB1(number),
      [this.quotationNo],
      [[!!number, 'Please enter some value for Quotation no to submit.!!']],
    );
  }

  submitSendToS4(): Promise<void> {
    return this.requestQuotation(() => this.quotation.toS4(), []);
  }

  async initiateOrder(): Promise<void> {
    if (this.submit.resume()) return;
    if (!this.soDocuments.SoDocumentUploaded())
      return this.alerts.failureAlert('SO Document needs to be uploaded!');
    await this.handOn({
      lead: this.row(),
      checks: checkAmounts(this.amounts.entries(), this.row()),
      consent: { consequence: '', question: 'Are you sure you want to initiate the order?' },
      takesAlong: [this.amounts],
      send: () => this.leads.step(this.row(), (lead) => this.initiated(lead), { channel: 'put' }),
      done: () => {
        void this.createNotification();
        return this.dialogs.sucessAlert('Order Submitted Successfully').then(this.back);
      },
    });
  }

  rejectOrder(): void {
    const data = { list: this.row(), from: 'reject' } as const;
    void this.askReason('OlAssignModalPage', { data }, 'Are you sure you want to reject the order?');
  }

  private async requestQuotation(toErp: () => Promise<void>, typed: readonly object[], checks?: Check[]) {
    let isAccepted = false;
    await this.submit({
      checks,
      takesAlong: [this.dates, ...typed],
      send: async (once) => {
        await once('order', toErp, EACH_TRY);
        isAccepted = true;
        const { typed, start } = this.dates.held();
        return this.confirmOLUpdate(mergeEntries<OlEntries>(typed, start, {}));
      },
      failed: (failure) => this.toasts.showFailure(failure, isAccepted ? NOT_RECORDED : undefined),
      toast:
        'Quotation No creation request Submitted Successfully.Please wait for backend verification to complete.!!',
      done: this.back,
    });
  }

  /** The update that initiates the order. It includes an amount that was corrected but not saved. */
  private initiated(lead: LeadInfo) {
    const corrected = this.amounts.hasChanged() ? this.amountsOn(lead) : {};
    return initiation({ ...lead, ...corrected }, this.user.USERNAME());
  }

  private amountsOn(lead: LeadInfo) {
    const typed = this.amounts.mergedWith(lead);
    return {
      BOOKING_AMOUNT: keptAmount(typed.materialAmount),
      INSTALLATION_AMOUNT: keptAmount(typed.installationAmount),
      TOTAL_SITE_VALUE: totalWith(typed, lead),
    };
  }

  /** Updates the order, also with what the ERP has accepted, in case recording that has failed before. */
  private async confirmOLUpdate(change: OlEntries): Promise<void> {
    const order = this.row();
    await this.desks.updateOrder(order, { ...this.erp.notYetRecorded(order.SITE_ID), ...change });
    this.erp.recorded(order.SITE_ID);
  }

  private async readAnswers(): Promise<void> {
    const read = () => this.desks.findOrder(this.row());
    const now = await this.changes.latest(this.row().SITE_ID, read).catch(() => undefined);
    if (now && !whyMoved(this.row(), now, this.user.USERNAME())) this.takeIn(now);
  }

  /** Also changes the list's own row, since that opens again if the list can't be reloaded. */
  private takeIn(change: Partial<OlDeskRow>): void {
    this.row.set({ ...Object.assign(this.listed(), change) });
  }

  private createNotification(): Promise<void> {
    const order = this.row();
    return this.notifications.announce(order, {
      APP_NAME: appOf(order).APP_ID,
      CREATED_BY: order.CREATED_BY ?? '',
      CUSTOMER_NAME: String(order.SQ_NAME).split('-')[0],
      LAST_ACTION_PERFORMED: 'Order Logged by the OL Team',
      NOTIFICATION_SENT_TO_DESIGNATION: this.quotation.sendToDesignation(),
    });
  }
}
