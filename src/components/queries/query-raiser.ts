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
import { firstFailure, type Once, submitter } from '@services/writes/submitter';
import { type Message, MessageDraft } from '../leads/notes/message-draft';

/** How a screen raises its queries. The parts run in the order in which they stand here. */
export interface QueryRoute {
  lead: LeadInfo;
  /** Asks the user, who may also leave the question unanswered. */
  confirm: () => Promise<boolean | undefined>;
  /** Looks up what the query needs. It rejects to stop the query, with `AlreadyTold` when it has said why. */
  prepare?: () => Promise<unknown>;
  handOver: () => Promise<unknown>;
  /** The designation that must answer, as it is known once the lead has been handed over. */
  addressee: () => string;
  /** Where it differs from "Raised a Query", with the text as typed, from the user's own designation. */
  notification?: Partial<NotificationRecord>;
  /** The author's code: the signed-in user's id unless given. */
  by?: string;
  /** Says that it worked, and moves on. */
  done: () => unknown;
}

/**
 * Raises the query that is written in its `draft`: hand-over, notification and comment, each after the one
 * before has gone through. A retry goes on where it stopped, without asking again. A screen makes its own, and gives the
 * `draft` to `<app-message-input>`.
 */
export class QueryRaiser {
  private readonly queries = inject(Queries);
  private readonly notifications = inject(Notifications);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();
  private readonly handedOver = signal(false);
  /** The hand-over got no answer. The next try finds out whether it was made. */
  private readonly isInDoubt = signal(false);
  private readonly isSending = signal(false);
  private readonly isNotified = signal(false);
  private isAgreed = false;

  /** Its text is settled once the notification has gone out with it. */
  readonly draft = new MessageDraft(computed(() => this.isSending() || this.isNotified()));
  /** The lead has gone, or may have, but its query isn't stored yet. Offer the retry then, and no other hand-over. */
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

  /** Once the lead has gone, its query can be sent from nowhere else. */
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
