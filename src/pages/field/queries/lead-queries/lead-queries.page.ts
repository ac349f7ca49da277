import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { whenMoved } from '@components/desks/detail/desk-steps';
import type { OpenedPicture } from '@components/documents/viewer/viewed-picture';
import { MessageInputComponent } from '@components/leads/notes/message-input.component';
import { QueryRaiser } from '@components/queries/query-raiser';
import { QueryThreadComponent } from '@components/queries/query-thread.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { TooLateComponent } from '@components/ui/state/too-late.component';
import { IonContent } from '@ionic/angular/ion-content';
import { HandOverConsent } from '@services/design-platform/hand-over-consent';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { onBack } from '@services/navigation/back-button';
import { leaveQuestion } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { PopoverService } from '@services/openers/popover.service';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { type HistoryByStage, SiteHistory } from '@services/records/leads/site-history';
import { Queries } from '@services/records/queries/queries';
import { DNO_USERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { DesignRoute, DnoRoute } from './query-routes';
import { isOwnSide, mayWrite, targetOf, type Team, TEAMS } from './query-rules';

/** A lead's query thread. Raising a query hands the lead to the team that must answer. */
@Component({
  selector: 'page-lead-queries',
  imports: [IonContent, MessageInputComponent, PageHeaderComponent, QueryThreadComponent, TooLateComponent],
  templateUrl: './lead-queries.page.html',
  styles: `
    :host {
      --page-width: 960px;
    }
  `,
})
export class LeadQueriesPage implements OnInit {
  /** The screen that opened this one. */
  readonly from = input.required<string>();
  /** The lead, or the whole row of a list, from which the hand-over is made. */
  readonly leadInfo = input.required<LeadInfo>();

  private readonly user = inject(UserService);
  private readonly queries = inject(Queries);
  private readonly siteHistory = inject(SiteHistory);
  private readonly leads = inject(Leads);
  private readonly consent = inject(HandOverConsent);
  private readonly popovers = inject(PopoverService);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly closeScreen = screenCloser();
  private readonly route = this.user.ISDNO() ? new DnoRoute() : new DesignRoute();
  private readonly designation = this.user.isOneOf(DNO_USERS) ? 'D&O' : this.user.DESIGNATION();
  private readonly history = new ToldLookup<HistoryByStage>();
  private readonly hasLeft = whenMoved(this.leadInfo);

  protected readonly raiser = new QueryRaiser();
  protected readonly team = computed(() => TEAMS[this.from()]);
  protected readonly mayWrite = computed(() =>
    mayWrite(this.designation, this.user.ISADMIN(), this.leadInfo().OWNER_GROUP),
  );
  /**
   * Whether the lead has moved on, so that a new query would undo the move. A query that has moved the lead
   * itself can still be completed.
   */
  protected readonly hasMovedOn = computed(() => this.hasLeft() && !this.raiser.isUnfinished());
  protected readonly subheading = computed(() =>
    [this.leadInfo().CUSTOMER_NAME, this.leadInfo().SITE_ID].filter(Boolean).join(' · '),
  );
  protected readonly isSent = (addressee: string | undefined) => isOwnSide(this.designation, addressee);

  constructor() {
    const mayLeave = leaveQuestion({ closes: true });
    onBack(async () => (await mayLeave()) && this.closeScreen());
  }

  ngOnInit(): void {
    const team = this.team();
    if (team) void this.queries.updateQueryStatus(this.leadInfo().SITE_ID);
    if (team?.historyStage) this.loadHistory();
    if (team && this.mayWrite() && !this.user.ISDNO()) this.consent.foresee(this.leadInfo());
  }

  protected async confirmAlert(team: Team): Promise<void> {
    // Without the history, the query could miss the member of the team who has had the lead.
    const history = team.historyStage ? await this.loader.during(this.history.answer()) : {};
    if (!history) return;
    const lead = this.leadInfo();
    const target = targetOf(team, lead, history, this.user.ISDNO());
    const { withLock, ...route } = this.route.to(target, lead);
    void this.raiser.raise({
      lead,
      ...route,
      confirm: async () => (await route.confirm()) && !this.hasMovedOn(),
      handOver: () => withLock(() => this.leads.handOver(lead, { activity: 'QUERIES', to: target.holder })),
      notification: {
        NOTIFICATION_REMARK: this.raiser.draft.text().trim(),
        NOTIFICATION_SENT_FROM_DESIGNATION: this.designation,
      },
      by: lead.AGENT_CODE,
      done: () => this.sucessAlert(),
    });
  }

  protected openImage(picture: OpenedPicture): void {
    void this.popovers.openImageViewer({ ...picture, eventType: 'ADD_NOTE' });
  }

  private loadHistory(): void {
    const loading = this.history.load(() => this.siteHistory.getSiteHistory(this.leadInfo()));
    void this.loader.during(loading);
  }

  private async sucessAlert(): Promise<void> {
    await this.dialogs.successAlert('Queries Raised Successfully !');
    await this.closeScreen();
  }
}
