import { computed, inject, signal } from '@angular/core';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { screenReplacer, screenShowing } from '@services/navigation/screen-hooks';
const COLLECTED = {
    activity: 'PENDING_AMOUNT_COLLECTED',
    form: 'dispatch',
    agent: 'site',
    values: 'held',
};
/** What follows the move to dispatch: the question about the pending payment, and the way to the dispatch list. */
export class PendingAmount {
    detail;
    sites = inject(Sites);
    dialogs = inject(Dialogs);
    submit = olderSubmitter();
    isShowing = screenShowing();
    moveOnTo = screenReplacer();
    isMarked = signal(false);
    isCollected = computed(() => this.isMarked() || this.detail.site().PENDING_AMOUNT_FLAG === 'TRUE');
    constructor(detail) {
        this.detail = detail;
    }
    async showPopup() {
        if (!this.isShowing())
            return;
        if (this.isCollected())
            return this.tellCollected();
        await this.submit({
            confirm: 'Have you collected the pending payment ? ',
            send: () => this.sites.update(this.detail.site(), COLLECTED, UPDATING_SITES),
            done: async () => {
                this.isMarked.set(true);
                if (this.isShowing())
                    await Promise.all([this.detail.reload(), this.tellCollected()]);
            },
        });
    }
    async tellCollected() {
        await this.dialogs.successAlert('Pending amount is marked as collected', 'Ok');
        await this.moveOnTo('DispatchPage');
    }
}
