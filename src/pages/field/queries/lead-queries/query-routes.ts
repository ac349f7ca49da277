import { inject } from '@angular/core';
import type { QueryRoute } from '@components/queries/query-raiser';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { HandOverConsent, lockedWith } from '@services/design-platform/hand-over-consent';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import type { DesignProject } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { failureText, isRefusal } from '@services/requests/replies';
import { UserDirectory } from '@services/session/user-directory';
import { lockChange, type Target } from './query-rules';

interface Route extends Pick<QueryRoute, 'confirm' | 'prepare' | 'addressee'> {
  /** Sends the hand-over, and locks or unlocks the design as the next holder needs it. */
  withLock: (handOver: () => Promise<unknown>) => Promise<unknown>;
}

const OLD_VERSION = 'Old app version';
const UNKNOWN_DESIGNER = ['No such user exist', 'No dealers specified'];

/**
 * How everybody except a D&O user sends a query: the sender accepts the design's errors, and then the design
 * is locked or unlocked.
 */
export class DesignRoute {
  private readonly finalized = inject(FinalizedProjects);
  private readonly leads = inject(Leads);
  private readonly consent = inject(HandOverConsent);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private design?: DesignProject;

  to({ holder, label }: Target, lead: LeadInfo): Route {
    return {
      confirm: () => this.askConsent(lead, label),
      withLock: (handOver) => this.changeLock(lead, handOver),
      addressee: () => holder.OWNER_GROUP,
    };
  }

  private async askConsent(lead: LeadInfo, label: string): Promise<boolean> {
    this.design = await this.consent.ask(lead, {
      notFound: 'No finalized project found.Please finalize a project and try again later.!!',
      lookupFailed: 'Unable to fetch finalized design.Please try again later.!!',
      consequence: lockedWith(label),
      question: 'Do you want to do that?',
    });
    return !!this.design;
  }

  private async changeLock(lead: LeadInfo, handOver: () => Promise<unknown>): Promise<unknown> {
    const change = lockChange(lead, this.design?.isLocked);
    if (!change || !this.design || (await this.leads.mayHaveGone(lead))) return handOver();
    const waiting = `Please wait ${change === 'lock' ? 'Locking' : 'Unlocking'} project...`;
    try {
      await this.loader.during(this.finalized.updateProjectLockStatus(change, this.design), waiting);
    } catch (failure) {
      const failed = `Unexpected errror occured while ${change}ing design.Please try again later.!!`;
      this.toasts.showFailure(failure, failed);
      throw new AlreadyTold();
    }
    return this.finalized.undoLockUnless(change, lead, this.design, handOver);
  }
}

/** How a D&O user sends a query: there is no list of errors, and the design is always unlocked. */
export class DnoRoute {
  private readonly finalized = inject(FinalizedProjects);
  private readonly users = inject(UserDirectory);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private toDesignation = 'DESIGNER';

  to({ label }: Target, lead: LeadInfo): Route {
    return {
      confirm: () => this.dialogs.ask(`You are transfering control to ${label}.Do you want to do that?`),
      prepare: () => this.handleQueryRaisedByDNO(lead),
      withLock: (handOver) => this.finalized.giveBack(lead, handOver),
      addressee: () => this.toDesignation,
    };
  }

  private async handleQueryRaisedByDNO({ LAST_UPDATED_BY_DESIGNER }: LeadInfo): Promise<void> {
    if (!LAST_UPDATED_BY_DESIGNER) return;
    const designer = await this.users.requireUserInfo(LAST_UPDATED_BY_DESIGNER).catch((failure: unknown) => {
      void this.tellLookupFailure(failure);
      throw new AlreadyTold();
    });
    this.toDesignation = String(designer?.DESIGNATION || 'DESIGNER');
  }

  private async tellLookupFailure(failure: unknown): Promise<void> {
    const reason = failureText(failure) ?? '';
    if (!isRefusal(failure)) {
      if (reason !== OLD_VERSION) return this.toasts.showFailure(failure);
      return this.dialogs.notice(undefined, 'Old app version detected, please update the app from store.');
    }
    if (reason === OLD_VERSION) {
      return this.dialogs.notice('Old app version detected, please update your app from playstore.');
    }
    return UNKNOWN_DESIGNER.includes(reason)
      ? this.dialogs.notice(
          'Either No such user exist or there are no Dealer code specified for the mentioned designer.',
        )
      : this.dialogs.notice('Failed to raise Query !', 'Please try again');
  }
}
