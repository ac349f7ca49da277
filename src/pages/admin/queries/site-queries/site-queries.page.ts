import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { CommentThreadComponent } from '@components/admin/queries/comment-thread.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { handOver, transferQuestion } from '@services/admin/queries/hand-over';
import { type CommentRow, commentText, SiteComments } from '@services/admin/queries/site-comments';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { DETAIL_OF_STAGE } from '@services/admin/sites/detail-of-stage';
import { MOVED_ON_NOTICE, onSiteStored, takesAway } from '@services/admin/sites/site-changes';
import { FETCHING_HISTORY } from '@services/admin/sites/site-looks';
import type { SiteHistoryBundle, SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser, screenShowing } from '@services/navigation/screen-hooks';
import type { Stage } from '@services/records/leads/lead';
import { stageName } from '@services/records/leads/stage-names';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { OpenView } from '@services/views/open-view';
import type { Once } from '@services/writes/half-done';
import { BOOK_KITCHEN_DETAIL, mustLogOrderFirst, type QueryRule, queryRule } from './query-rules';

/** A site's queries. Each new query passes the site to another team, which depends on the caller. */
@Component({
  selector: 'page-queries',
  imports: [CommentThreadComponent, LoadFailedComponent],
  template: `
    <app-comment-thread
      heading="Queries"
      label="Query"
      [site]="param1()"
      [thread]="thread"
      [badged]="badged"
      [disabled]="awaitsHistory()"
      [barred]="barred()"
      [(comment)]="comment"
      (send)="SendQuery()"
      (retry)="getComments()"
    >
      @if (!barred() && awaitsHistory() && history.state() === 'failed') {
        <app-load-failed
          text="The site's history could not be loaded."
          [inline]="true"
          (retry)="siteHistory()"
        />
      }
    </app-comment-thread>
  `,
})
export class QueriesPage implements OnInit {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name. */
  readonly param2 = input<string>();
  /** From the book-kitchen detail: whether the order is logged. It only changes the team in the question. */
  readonly param3 = input<boolean>();

  private readonly user = inject(AdminUser);
  private readonly sites = inject(Sites);
  private readonly comments = inject(SiteComments);
  private readonly notifications = inject(NotificationSender);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = olderSubmitter();
  private readonly close = screenCloser();
  private readonly isShowing = screenShowing();

  protected readonly badged = [
    'LEAD_CREATION',
    'SITE_VISIT',
    'DESIGN',
    'BOOK_KITCHEN',
    'D&O_APPROVAL',
    'ORDER_LOGGING',
  ] as const;
  protected readonly thread = new Lookup<CommentRow[]>();
  protected readonly history = new Lookup<SiteHistoryBundle>();
  protected readonly comment = signal('');
  private readonly view = inject(OpenView);
  private readonly hasMovedOn = signal(false);
  private readonly rule = computed(() => queryRule(this.param2(), this.param1()));
  protected readonly barred = computed(() => {
    if (this.hasMovedOn() || this.view.isOver()) return MOVED_ON_NOTICE;
    if (this.rule()) return '';
    const stage = this.param1().CURRENT_STAGE as Stage;
    return this.param2() && queryRule(DETAIL_OF_STAGE.get(stage), this.param1())
      ? `To raise or answer a query, open this site under "${stageName(stage)}".`
      : 'Queries can be read here, but not raised from this screen.';
  });
  private readonly isFromBooking = computed(() => this.param2() === BOOK_KITCHEN_DETAIL);
  /** Only the history of a booked kitchen can forbid a query, so only there the user waits for it. */
  protected readonly awaitsHistory = computed(() => this.isFromBooking() && !this.history.value());

  constructor() {
    // A move that the caller has sent may be stored only now. A query from here would take it back.
    onSiteStored(this.param1, (change) => {
      if (takesAway(change, this.param1())) this.hasMovedOn.set(true);
    });
    askBeforeLeaving(() => !!this.comment().trim());
    followWrites(this.param1, () => this.getComments());
  }

  ngOnInit(): void {
    void this.getComments();
    this.comments.readComments(this.param1());
  }

  protected async getComments(): Promise<void> {
    const thread = await this.thread.renew(() => this.comments.queries(this.param1()));
    if (!thread) return;
    this.comments.readNotificationQuery(thread);
    if (!this.history.value()) await this.siteHistory();
  }

  protected async siteHistory(): Promise<void> {
    await this.history.load(() =>
      this.sites.history(this.param1(), { ...FETCHING_HISTORY, loader: undefined }),
    );
    if (!this.isFromBooking() || !mustLogOrderFirst(this.context())) return;
    if (this.isShowing()) void this.dialogs.notice('Please log the order first !');
    await this.close();
  }

  protected async SendQuery(): Promise<void> {
    const [rule, text] = [this.rule(), this.comment()];
    if (!rule || this.barred() || this.submit.resume()) return;
    const team = this.isFromBooking() && this.param3() ? 'Order Logging Team' : rule.team;
    if (!(await this.dialogs.ask([], transferQuestion(team))) || this.hasMovedOn()) return;
    await this.submit({
      errorTitle: 'Error',
      checks: [[text !== '', 'Comments can not be blank !']],
      kind: 'query',
      send: (once) => this.raise(rule, text, once),
      done: () => {
        void this.dialogs.notice('Query raised successfully !');
        return this.close();
      },
    });
  }

  /** Sends a query. The notification goes first, since the comment carries its id. */
  private async raise({ from, to, author, holder }: QueryRule, text: string, once: Once): Promise<unknown> {
    const site = this.param1();
    const notice = { from, to, type: 'Query', text: 'Raised a Query', remark: commentText(text) } as const;
    const id = await once(`notification ${text}`, async () => {
      await this.sites.stillWhere(site, undefined, 'QUERIES');
      return this.notifications.send(site, notice);
    });
    const announcement = { NOTIFICATION_ID: String(id), NOTIFICATION_SENT_TO_DESIGNATION: to };
    await once(`comment ${text}`, () =>
      this.comments.addQuery(site, this.user[author](), text, announcement),
    );
    return this.sites.update(site, (now) => handOver(now, holder({ ...this.context(), site: now })));
  }

  private context() {
    return { site: this.param1(), history: this.history.value() ?? [], USERID: this.user.USERID() };
  }
}
