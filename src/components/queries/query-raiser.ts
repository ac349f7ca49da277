import { computed, inject, signal } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { holdsEntries } from '@services/navigation/leave-question';
import type { NotificationRecord } from '@services/records/home/notification';
import { Notifications } from '@services/records/home/notifications';
import type { LeadInfo } from '@services/records/leads/lead';
import { Queries } from '@services/records/queries/queries';
import { id } from '@services/requests/reader';
import { confirmed } from '@services/requests/replies';
import { hasAnswered } from '@services/requests/send';
import type { Once } from '@services/writes/half-done';
import { firstFailure, submitter } from '@services/writes/submitter';
import { type Message, MessageDraft } from '../leads/notes/message-draft';

/** How a screen raises its queries. The functions run in the order in which they stand here. */
export interface QueryRoute {
  lead: LeadInfo;
  /** Asks the user whether to raise the query. Without an answer, or after "no", nothing is sent. */
  confirm: () => Promise<boolean | undefined>;
  /** Looks up what the query needs. It rejects to stop the query, with `AlreadyTold` if it has said why. */
  prepare?: () => Promise<unknown>;
  handOver: () => Promise<unknown>;
  /** The designation that has to answer. It is read only after the hand-over, when it is known. */
  addressee: () => string;
  /**
   * What differs in the notification. The usual one says "Raised a Query", with the query's text, and comes
   * from the user's designation.
   */
  notification?: Partial<NotificationRecord>;
  /** The author's code; by default the signed-in user's id. */
  by?: string;
  /** Tells the user that it worked, and moves on. */
  done: () => unknown;
}

/**
 * Raises the query that is written in its `draft`: it hands the lead over, sends a notification, and stores
 * the query as a comment, one after the other. A retry goes on where the last try stopped, without asking
 * again. Create it in the screen's class, and give the `draft` to `<app-message-input>`.
 */
export class QueryRaiser {
  private readonly queries = inject(Queries);
  private readonly notifications = inject(Notifications);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();
  private readonly handedOver = signal(false);
  /** Whether the hand-over got no answer. The next try finds out if it was stored. */
  private readonly isInDoubt = signal(false);
  private readonly isSending = signal(false);
  private readonly isNotified = signal(false);
  private isAgreed = false;

  /** The query that is being written. Once a notification was sent with its text, that can't be changed. */
  readonly draft = new MessageDraft(computed(() => this.isSending() || this.isNotified()));
  /**
   * Whether the lead was handed over, or may have been, while its query isn't stored yet. Offer only the
   * retry then, and no other hand-over.
   */
  readonly isUnfinished = computed(() => this.handedOver() || this.isInDoubt());
  readonly needsRetry = computed(() => this.handedOver() && !this.isSending());

  constructor() {
    holdsEntries({
      name: 'your query',
      exist: () => this.isUnfinished() || this.draft.hasContent(),
      question: () => this.leaveQuestion(),
      draft: this,
    });
  }

  /** The question before leaving. After the hand-over, the query can't be sent from any other screen. */
  private leaveQuestion(): string {
    if (!this.isUnfinished()) return 'Do you want to discard your query?';
    const gone = this.handedOver() ? 'has' : 'may have';
    return `The lead ${gone} been handed over, but your query is not stored yet. Do you want to leave anyway?`;
  }

  async raise(route: QueryRoute): Promise<void> {
    if (this.submit.resume()) return;
    const problem = firstFailure([
      [!!this.draft.text().trim(), 'Please Enter Your Query.'],
      this.draft.isComplete(),
    ]);
    if (problem) return this.toasts.showToast(problem);
    const { text } = this.draft.message();
    if (!this.isAgreed && !(await route.confirm())) return;
    // Pictures may have arrived while the question was open.
    const message = { text, links: this.draft.links() };
    await this.submit({
      takesAlong: [this],
      send: (once) => this.send(route, message, once).finally(() => this.isSending.set(false)),
      done: () => {
        this.isAgreed = false;
        this.isNotified.set(false);
        this.handedOver.set(false);
        this.draft.clear(message);
        return route.done();
      },
    });
  }

  private async send(route: QueryRoute, { text, links }: Message, once: Once): Promise<unknown> {
    this.isSending.set(true);
    await once('preparation', async () => route.prepare?.());
    this.isAgreed = true;
    await once('hand-over', route.handOver).catch((failure: unknown) => {
      this.isInDoubt.set(!hasAnswered(failure));
      throw failure;
    });
    this.isInDoubt.set(false);
    this.handedOver.set(true);
    const notified = await once('notification', () => this.createNewNotification(route, text));
    this.isNotified.set(true);
    return this.queries.addComment(route.lead, { text, links, by: route.by, ...notified });
  }

  private async createNewNotification({ lead, addressee, notification }: QueryRoute, text: string) {
    const to = addressee();
    const reply = await this.notifications.create(lead, {
      SITE_ID: Number(lead.SITE_ID),
      NOTIFICATION_TYPE: 'Query',
      NOTIFICATION_SENT_TO_DESIGNATION: to,
      LAST_ACTION_PERFORMED: 'Raised a Query',
      NOTIFICATION_REMARK: text,
      ...notification,
    });
    return { to, notificationId: id.read(confirmed(reply).USER_DATA) };
  }
}
