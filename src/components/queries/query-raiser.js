import { computed, inject, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { Notifications } from '@services/records/home/notifications';
import { Queries } from '@services/records/queries/queries';
import { id } from '@services/requests/reader';
import { confirmed } from '@services/requests/replies';
import { MessageDraft } from '../leads/notes/message-draft';
/**
 * Raises the query that is written in its `draft`: hand-over, notification and comment, each after the one
 * before has gone through. A retry goes on where it stopped, without asking again. A screen makes its own.
 */
export class QueryRaiser {
    queries = inject(Queries);
    notifications = inject(Notifications);
    dialogs = inject(Dialogs);
    toasts = inject(Toasts);
    submit = submitter();
    handedOver = signal(false);
    isSending = signal(false);
    isAgreed = false;
    draft = new MessageDraft();
    /** The lead has gone, but its query isn't stored yet. Offer the retry then, and no other hand-over. */
    isUnfinished = this.handedOver.asReadonly();
    needsRetry = computed(() => this.handedOver() && !this.isSending());
    /** Whether the screen may close. Once the lead has gone, its query can be sent from nowhere else. */
    async mayLeave() {
        if (!this.handedOver() && !this.isSending())
            return true;
        const state = this.isSending()
            ? 'Your query is still being sent, and is lost if that fails.'
            : 'The lead has been handed over, but your query is not stored yet.';
        return (await this.dialogs.ask(`${state} Do you want to leave anyway?`)) === true;
    }
    async raise(route) {
        if (this.submit.resume())
            return;
        if (!this.draft.text().trim())
            return this.toasts.showToast('Please Enter Your Query.');
        const { text } = this.draft.message();
        if (!this.isAgreed && !(await route.confirm()))
            return;
        // Pictures may have arrived while the question was open.
        const message = { text, links: this.draft.links() };
        await this.submit({
            send: (once) => this.send(route, message, once).finally(() => this.isSending.set(false)),
            done: () => {
                this.isAgreed = false;
                this.handedOver.set(false);
                this.draft.clear(message);
                return route.done();
            },
        });
    }
    async send(route, { text, links }, once) {
        this.isSending.set(true);
        await once('design', async () => route.prepare?.());
        this.isAgreed = true;
        await once('hand-over', route.handOver);
        this.handedOver.set(true);
        const notified = await once('notification', () => this.createNewNotification(route, text));
        return this.queries.addComment(route.lead, { text, links, by: route.by, ...notified });
    }
    async createNewNotification({ lead, addressee, notification }, text) {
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
