import { inject, type Signal } from '@angular/core';
import { checkAmounts } from '@components/design/quotation/amounts';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import type { Draft } from '@components/leads/draft';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { AppEvents } from '@services/events/app-events';
import { screenCloser, screenMover } from '@services/navigation/screen-hooks';
import type { DesignProject } from '@services/records/design/design-project';
import { Notifications } from '@services/records/home/notifications';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { type Check, submitter } from '@services/writes/submitter';
import type { Quotation } from './quotation';
import { booking, designerSave, rmUpdate, type Sender } from './quotation-requests';

const checkDates = ({ readyDate }: Quotation): Check[] => [
  [!!readyDate, 'Expected ready date cannot be empty.'],
  [compareDates(readyDate), 'Expected ready date cannot be past date.'],
];

/** The steps that send a quotation: a designer saves and books, an RM user saves and closes. */
export class QuotationSteps {
  private readonly finalized = inject(FinalizedProjects);
  private readonly leads = inject(Leads);
  private readonly notifications = inject(Notifications);
  private readonly user = inject(UserService);
  private readonly moveOnTo = screenMover();
  private readonly closeScreen = screenCloser();
  private readonly events = inject(AppEvents);
  private readonly submit = submitter();

  constructor(
    private readonly detail: LeadDetail,
    private readonly quotation: Draft<Quotation>,
    private readonly dealerCode: Signal<string>,
  ) {}

  updateLeadToBookKitchen(): void {
    void this.submit({
      checks: checkAmounts(this.quotation.entries().amounts, this.detail.lead()),
      loaderText: 'Updating Site...',
      letsTypeOn: true,
      send: () => this.detail.step((lead, typed) => designerSave(lead, typed(this.quotation), this.sender)),
      toast: 'Data Saved Successfully.',
    });
  }

  /** Locks the design first, so that D&O approves what was quoted. A small order needs no design. */
  bookNow(lead: LeadInfo, design: DesignProject | undefined, sourceOfLead?: string): void {
    const checks = [
      ...checkDates(this.quotation.entries()),
      ...checkAmounts(this.quotation.entries().amounts, this.detail.lead()),
    ];
    if (isProjectTypeSmall(lead)) {
      void this.updateLeadToDNOStage(lead, checks);
      return;
    }
    void this.submit({
      checks,
      confirm: [
        { strong: `Project Name : ${design?.name ?? ''} is finalized.` },
        "You won't be able to change it later!",
        'Do you still want to Book Kitchen now?',
      ],
      takesAlong: [this.quotation],
      loaderText: 'Verifying designs...',
      send: async () => {
        const finding = this.finalized.getFinalizedProjectInfo(lead.SITE_ID, sourceOfLead);
        // A failure of this read is told when the design is to be locked.
        finding.catch(() => undefined);
        return (
          (await this.leads.mayHaveGone(lead)) ||
          this.finalized.updateProjectEditingAccess('LOCK', lead.SITE_ID, sourceOfLead, finding)
        );
      },
      done: (isLocked) => isLocked && this.updateLeadToDNOStage(lead, [], design),
    });
  }

  saveSiteByRM(): void {
    void this.submit({
      checks: checkAmounts(this.quotation.entries().amounts, this.detail.lead()),
      letsTypeOn: true,
      send: () => this.rmStep('save'),
      toast: 'Data Saved Successfully.',
    });
  }

  closeSiteByRM(): void {
    void this.submit({
      confirm: 'Do you want to close the site Now?',
      takesAlong: [this.quotation],
      send: () => this.rmStep('close'),
      success: 'The lead has been closed successfully.',
      done: () => {
        this.events.refreshMenuCounter();
        return this.closeScreen();
      },
    });
  }

  private rmStep(step: 'save' | 'close') {
    return this.detail.step((lead, typed) => rmUpdate(lead, typed(this.quotation), this.sender, step), {
      channel: 'rm',
    });
  }

  private get sender(): Sender {
    return { userId: this.user.USERNAME(), dealerCode: this.dealerCode() };
  }

  private updateLeadToDNOStage(lead: LeadInfo, checks: Check[], locked?: DesignProject): Promise<boolean> {
    const book = () =>
      this.detail.step((current, typed) => booking(current, typed(this.quotation), this.sender));
    return this.submit({
      checks,
      takesAlong: locked ? undefined : [this.quotation],
      loaderText: 'Booking Kitchen...',
      send: async () => {
        // A design that was locked before stays locked, even if the booking fails.
        if (!locked || locked.isLocked) await book();
        else await this.finalized.undoLockUnless('LOCK', lead, locked, book);
        void this.notifications.announce(lead, {
          CURRENT_STAGE: 'D&O_APPROVAL',
          NOTIFICATION_SENT_TO_DESIGNATION: 'DNO',
          LAST_ACTION_PERFORMED: 'Site sent for D&O Approval',
        });
      },
      success: 'The lead has been moved to D&O stage.',
      done: () => this.moveOnTo('DnoApprovalListPage'),
    });
  }
}
