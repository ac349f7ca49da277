import { computed, inject, type Signal } from '@angular/core';
import { disabled, form } from '@angular/forms/signals';
import { amountRules } from '@components/design/quotation/amounts';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { HandOverConsent } from '@services/design-platform/hand-over-consent';
import { Loader } from '@services/feedback/loader';
import type { LeadInfo } from '@services/records/leads/lead';
import { isWithDealer } from '@services/records/leads/place';
import { SiteHistory } from '@services/records/leads/site-history';
import { UserService } from '@services/session/user.service';
import { type Needs, toldBy } from '@services/values/needs';
import { type Booking, bookingForm, needsForSend } from './booking';
import { BookingOptions } from './booking-options';
import { ReferralForm } from './referral-form';
import { RoriDrawings } from './rori-drawings';
import { type BookingState, NOT_YET_CONFIRMED, stateAfter } from './tech-check-state';

/** The fields that only the lead's owner may change. */
// prettier-ignore
const LOCKABLE = [
  'followUpDate', 'kitchenReadyDate', 'projectType', 'finishType', 'othersText', 'selectedOrder', 'selectedCatelogue',
] as const;

/** The state that all blocks of the booking detail show and change. Create it in the screen's class. */
export class BookingScreen {
  private readonly siteHistory = inject(SiteHistory);
  private readonly consent = inject(HandOverConsent);
  private readonly loader = inject(Loader);
  private readonly user = inject(UserService);

  readonly options = new BookingOptions();
  readonly history = new ToldLookup<BookingState>();
  /** What the history says. It stays while that is read again, so that the next step needn't wait. */
  readonly state = this.history.shown;
  private readonly table = bookingForm(this.state);
  readonly drawings;
  readonly detail: LeadDetail;
  readonly draft;
  readonly booking;
  readonly bookKitchenUpdateForm;
  readonly referrals;

  /** Whether the user books kitchens. Other people can at most look at the form. */
  readonly books = this.user.isOneOf(['DESIGNER']) || this.user.ISADMIN();

  readonly ownerShipFlag = computed(() => {
    const lead = this.detail.lead();
    return !!lead && (this.user.ISADMIN() || isWithDealer(lead, lead.AGENT_CODE));
  });
  readonly isLocked = computed(() => !this.ownerShipFlag() || this.detail.isReadOnly());

  constructor(leadId: Signal<string>, dealerCode: Signal<string>) {
    this.drawings = new RoriDrawings(leadId);
    this.detail = new LeadDetail(leadId, dealerCode, {
      stages: ['BOOK_KITCHEN'],
      mayEdit: MAY_EDIT.everybody,
      customerFields: 'namesAndAlternateEmail',
      loaded: (lead) => this.loaded(lead),
    });
    this.draft = this.detail.draft(this.table);
    this.booking = this.draft.entries;
    this.referrals = new ReferralForm(this.detail, this.books);
    this.bookKitchenUpdateForm = form(this.booking, (path) => {
      disabled(path, { when: () => this.detail.hasMovedOn() });
      for (const field of LOCKABLE) disabled(path[field], { when: () => this.isLocked() });
      disabled(path.finishType, { when: ({ valueOf }) => !valueOf(path.projectType) });
      amountRules(path.amounts);
    });
  }

  /** Whether a choice is stored and has not been changed since. */
  isStored(choice: keyof Booking): boolean {
    const lead = this.detail.lead();
    return !!this.table.read(lead)[choice] && !this.table.differs(choice, this.booking(), lead);
  }

  needsForSend(lead: LeadInfo): Needs {
    const siteCheckDate = this.state()?.TECH_SITE_CHECK_DATE_SUPERVISOR ?? NOT_YET_CONFIRMED;
    return needsForSend(this.booking(), lead, {
      ownerShipFlag: this.ownerShipFlag(),
      isSiteCheckConfirmed: toldBy(this.history, siteCheckDate !== NOT_YET_CONFIRMED),
      isVisited: toldBy(this.drawings.imageArray, this.drawings.ACTUAL_VISIT_DATE()),
    });
  }

  private loaded(lead: LeadInfo): void {
    if (this.user.isOneOf(['DESIGNER'])) void this.options.getDropdownList(lead);
    if (this.books || this.user.ISDNO()) this.referrals.load(lead);
    if (this.books) this.consent.foresee(lead);
    const read = () => this.getSiteHistory(lead);
    // The loader opens only for the first read. After a save, people go on typing.
    void this.history.renew(() => (this.state() ? read() : this.loader.during(read())));
  }

  async getSiteHistory(lead: LeadInfo): Promise<BookingState> {
    return stateAfter((await this.siteHistory.getSiteHistory(lead))['BOOK_KITCHEN']);
  }
}
