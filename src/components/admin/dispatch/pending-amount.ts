import { computed, inject, signal } from '@angular/core';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { screenShowing } from '@services/navigation/screen-hooks';
import type { SiteDetail } from '../detail/site-detail';

const COLLECTED: SiteStep = {
  activity: 'PENDING_AMOUNT_COLLECTED',
  body: 'dispatch',
  agent: 'site',
  values: 'held',
};

/**
 * Asks whether the pending payment was collected, after the move to dispatch. Until the user answers YES, the
 * question can be asked again.
 */
export class PendingAmount {
  private readonly sites = inject(Sites);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = olderSubmitter();
  private readonly isShowing = screenShowing();
  private readonly isMarked = signal(false);

  readonly isCollected = computed(() => this.isMarked() || this.detail.site().PENDING_AMOUNT_FLAG === 'TRUE');

  constructor(
    private readonly detail: SiteDetail,
    /** Runs once the user has read that the payment is collected. */
    private readonly goOn?: () => unknown,
  ) {}

  readonly markCollected = () => this.showPopup();

  async showPopup(): Promise<void> {
    if (!this.isShowing()) return;
    if (this.isCollected()) return this.tellCollected();
    await this.submit({
      confirm: 'Have you collected the pending payment ? ',
      send: () => this.sites.update(this.detail.site(), COLLECTED),
      done: async () => {
        this.isMarked.set(true);
        if (this.isShowing()) await this.tellCollected();
      },
    });
  }

  private async tellCollected(): Promise<void> {
    await this.dialogs.successAlert('Pending amount is marked as collected', 'Ok');
    await this.goOn?.();
  }
}
