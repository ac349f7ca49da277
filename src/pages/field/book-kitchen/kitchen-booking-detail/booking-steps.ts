import { inject } from '@angular/core';
import { checkAmounts } from '@components/design/quotation/amounts';
import { lockedWith, nextTeamStep } from '@services/design-platform/hand-over-consent';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { leaveQuestion } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { screenMover } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import type { LeadUpdateRequest } from '@services/records/leads/lead-update';
import type { StepRules } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { OpenView } from '@services/views/open-view';
import { UnsavedEntries } from '@services/views/unsaved-entries';
import { submitter } from '@services/writes/submitter';
import { type Booking, confirmedTypes } from './booking';
import { approvalRequest, bookingSave, techCheckBypass, techCheckRequest } from './booking-requests';
import type { BookingScreen } from './booking-screen';
import { QUERY_RAISED, techCheckRefusal } from './tech-check-state';

const CONFIRMATIONS = {
  projectType: { name: 'project type', activity: 'PROJECT_TYPE_CONFIRMED' },
  finishType: { name: 'finish type', activity: 'FINISH_TYPE_CONFIRMED' },
};

const CONSENT = {
  loading: 'Fetching errors in Finalized design if any...',
  lookupFailed: 'Unable to fetch finalized design details.Please try again later.!!',
  notFound:
    'No finalized design found.Please finalize a plenzo in Documents section under Site History Tab and then try again.!!',
  consequence: lockedWith('DNO'),
  question: 'Do you want to send this site for D&O Approval?',
};

/** The steps of the booking detail that update the lead. */
export class BookingSteps {
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly navigation = inject(Navigation);
  private readonly user = inject(UserService);
  private readonly moveOnTo = screenMover();
  private readonly submit = submitter();
  private readonly view = inject(OpenView);
  private readonly unsaved = inject(UnsavedEntries);
  /** Asks about unsaved entries before a step that locks the form. Notes aren't lost by that. */
  private readonly mayLeaveBehind = leaveQuestion({ takesAlong: [] });
  private readonly handOn = nextTeamStep(this.submit, () => this.screen.detail.hasMovedOn());

  constructor(private readonly screen: BookingScreen) {}

  updateLead(activity?: string, confirm?: () => Promise<boolean | undefined>): Promise<boolean> {
    return this.submit({
      checks: checkAmounts(this.screen.booking().amounts, this.screen.detail.lead()),
      confirm,
      letsTypeOn: !activity,
      send: () => this.step((lead, booking, userId) => bookingSave(lead, booking, userId, activity)),
      toast: 'Data Saved Successfully.',
    });
  }

  /**
   * Asks whether to confirm a type, and saves it at once. If it isn't saved, the choice is undone, as it must
   * not look confirmed.
   */
  async confirmType(
    lead: LeadInfo,
    field: keyof typeof CONFIRMATIONS,
    mayBeSent: () => Promise<boolean> | undefined = () => undefined,
  ): Promise<void> {
    const { name, activity } = CONFIRMATIONS[field];
    const confirm = async () =>
      (await mayBeSent()) !== false && this.dialogs.ask(`Are you sure you want to confirm the ${name}?`);
    if (await this.updateLead(activity, confirm)) return;
    // Waits until the choice is drawn. If it were undone before, it would stay in sight, and the user could
    // not make the same choice again.
    await new Promise((resume) => setTimeout(resume));
    this.screen.bookKitchenUpdateForm[field]().value.set(confirmedTypes(lead, this.screen.state())[field]);
  }

  async requestTechCheck(): Promise<void> {
    if (!(await this.isTechCheckOpen())) return;
    await this.submit({
      confirm: async () =>
        (await this.dialogs.ask('Do you want to request tech check?')) && this.mayLeaveBehind(),
      send: () =>
        this.screen.detail.step((lead) => techCheckRequest(lead, this.user.USERNAME()), {
          channel: 'put',
          barredBy: this.techCheckBar,
        }),
      success: 'HO Tech Check Request Raised.',
      done: () => this.unsaved.discardIn(this.view),
    });
  }

  async byPassTechCheck(): Promise<void> {
    if (!(await this.isTechCheckOpen())) return;
    await this.submit({
      checks: checkAmounts(this.screen.booking().amounts, this.screen.detail.lead()),
      confirm: 'Do you want to by pass HO tech check?',
      send: () => this.step(techCheckBypass, { barredBy: this.techCheckBar }),
      success: 'You Have Bypassed Tech Check',
    });
  }

  sendForApproval(lead: LeadInfo): Promise<void> {
    const { kitchenReadyDate, followUpDate, amounts } = this.screen.booking();
    return this.handOn({
      lead,
      checks: [
        [!!kitchenReadyDate && compareDates(kitchenReadyDate), 'Expected ready date cannot be past date.'],
        [compareDates(followUpDate), 'Followup date cannot be past date.'],
        ...checkAmounts(amounts, lead),
      ],
      consent: CONSENT,
      takesAlong: [this.screen.draft],
      send: () => this.step(approvalRequest),
      success: 'The lead has been moved to D&O stage.',
      done: () => this.moveOnTo('DnoApprovalListPage'),
    });
  }

  private step(
    updateOf: (lead: LeadInfo, booking: Booking, userId: string) => LeadUpdateRequest,
    rules?: StepRules,
  ) {
    const { detail, draft } = this.screen;
    return detail.step((lead, typed) => updateOf(lead, typed(draft), this.user.USERNAME()), rules);
  }

  /** Checks again right before sending, since the team may have answered meanwhile. */
  private readonly techCheckBar = async (lead: LeadInfo) =>
    techCheckRefusal(await this.screen.getSiteHistory(lead));

  private async isTechCheckOpen(): Promise<boolean> {
    const { history } = this.screen;
    let state = await this.loader.during(history.answer());
    // The team may have answered since the history was read, so it is read again.
    if (state && techCheckRefusal(state)) state = await this.loader.during(history.retry());
    if (!state) return false;
    const refusal = techCheckRefusal(state);
    if (refusal === QUERY_RAISED) await this.offerThread(refusal);
    else if (refusal) await this.dialogs.failureAlert(refusal);
    return !refusal;
  }

  /** Offers to open the team's query, since the check goes on only after an answer. */
  private async offerThread(message: string): Promise<void> {
    const leadInfo = this.screen.detail.lead();
    const buttons = [{ text: 'Close' }, { text: 'Open Queries', result: true }];
    if ((await this.dialogs.open({ message, buttons })) && leadInfo)
      await this.navigation.push('LeadQueriesPage', { from: 'bookKitchen', leadInfo });
  }
}
