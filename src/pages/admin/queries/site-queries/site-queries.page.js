import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { CommentThreadComponent } from '@components/admin/queries/comment-thread.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { HAND_OVER_LOOK, handOver, transferQuestion } from '@services/admin/queries/hand-over';
import { commentText, SiteComments } from '@services/admin/queries/site-comments';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { afterStep, hasLeftStage, isSameSite, onSiteStored } from '@services/admin/sites/site-changes';
import { FETCHING_HISTORY } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { screenCloser, screenShowing } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { BOOK_KITCHEN_DETAIL, mustLogOrderFirst, queryRule } from './query-rules';
/** A site's queries. Each new one hands the site to another team, which depends on the caller. */
let QueriesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-queries',
            imports: [CommentThreadComponent, LoadFailedComponent],
            template: `
    <app-comment-thread
      heading="Queries"
      label="Query"
      [site]="param1()"
      [thread]="thread"
      [badged]="badged"
      [disabled]="!rule() || awaitsHistory()"
      [(comment)]="comment"
      (send)="SendQuery()"
      (retry)="getComments()"
    >
      @if (!rule()) {
        <p class="muted">Queries can be read here, but not raised from this screen.</p>
      } @else if (awaitsHistory() && history.state() === 'failed') {
        <app-load-failed
          text="The site's history could not be loaded."
          [inline]="true"
          (retry)="siteHistory()"
        />
      }
    </app-comment-thread>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var QueriesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            QueriesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name. */
        param2 = input();
        /** From the book-kitchen detail: whether the order is logged. It only words the confirmation. */
        param3 = input();
        user = inject(AdminUser);
        sites = inject(Sites);
        comments = inject(SiteComments);
        notifications = inject(NotificationSender);
        dialogs = inject(Dialogs);
        submit = olderSubmitter();
        close = screenCloser();
        isShowing = screenShowing();
        badged = [
            'LEAD_CREATION',
            'SITE_VISIT',
            'DESIGN',
            'BOOK_KITCHEN',
            'D&O_APPROVAL',
            'ORDER_LOGGING',
        ];
        thread = new Lookup();
        history = new Lookup();
        comment = signal('');
        hasMovedOn = signal(false);
        rule = computed(() => this.hasMovedOn() ? undefined : queryRule(this.param2(), this.param1()));
        isFromBooking = computed(() => this.param2() === BOOK_KITCHEN_DETAIL);
        /** Only a booked kitchen's history can forbid a query. */
        awaitsHistory = computed(() => this.isFromBooking() && !this.history.value());
        constructor() {
            // The reply to a step of the caller can come only now. A hand-over from here would take that move back.
            onSiteStored((change) => {
                const site = this.param1();
                if (!isSameSite(change, site))
                    return;
                if ('OWNER_GROUP' in change || hasLeftStage(site, afterStep(site, change)))
                    this.hasMovedOn.set(true);
            });
        }
        ngOnInit() {
            void this.getComments();
            this.comments.readComments(this.param1());
        }
        async getComments() {
            const thread = await this.thread.load(() => this.comments.queries(this.param1()));
            if (!thread)
                return;
            this.comments.readNotificationQuery(thread);
            if (!this.history.value())
                await this.siteHistory();
        }
        async siteHistory() {
            await this.history.load(() => this.sites.history(this.param1(), { ...FETCHING_HISTORY, loader: undefined }));
            if (!this.isFromBooking() || !mustLogOrderFirst(this.context()))
                return;
            if (this.isShowing())
                void this.dialogs.notice('Please log the order first !');
            await this.close();
        }
        async SendQuery() {
            const [rule, text] = [this.rule(), this.comment()];
            if (!rule || this.submit.resume())
                return;
            const team = this.isFromBooking() && this.param3() ? 'Order Logging Team' : rule.team;
            if (!(await this.dialogs.ask([], transferQuestion(team))) || this.hasMovedOn())
                return;
            await this.submit({
                errorTitle: 'Error',
                checks: [[text !== '', 'Comments can not be blank !']],
                send: (once) => this.raise(rule, text, once),
                done: () => {
                    void this.dialogs.notice('Query raised successfully !');
                    return this.close();
                },
            });
        }
        /** The notification goes first, since the comment carries its id. */
        async raise({ from, to, author, holder }, text, once) {
            const site = this.param1();
            const notice = { from, to, type: 'Query', text: 'Raised a Query', remark: commentText(text) };
            const id = await once(`notification ${text}`, () => this.notifications.send(site, notice));
            await once(`comment ${text}`, async () => {
                const announcement = { NOTIFICATION_ID: String(id), NOTIFICATION_SENT_TO_DESIGNATION: to };
                await this.comments.addQuery(site, this.user[author](), text, announcement);
                void this.getComments();
            });
            return this.sites.update(site, handOver(site, holder(this.context())), HAND_OVER_LOOK);
        }
        context() {
            return { site: this.param1(), history: this.history.value() ?? [], USERID: this.user.USERID() };
        }
    };
    return QueriesPage = _classThis;
})();
export { QueriesPage };
