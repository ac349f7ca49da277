import { inject } from '@angular/core';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { HandOverConsent, lockedWith } from '@services/design-platform/hand-over-consent';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { Leads } from '@services/records/leads/leads';
import { failureText, isRefusal } from '@services/requests/replies';
import { UserDirectory } from '@services/session/user-directory';
import { lockChange } from './query-rules';
const OLD_VERSION = 'Old app version';
const UNKNOWN_DESIGNER = ['No such user exist', 'No dealers specified'];
/** The way of everybody but the D&O users: consent to the design's errors, then its lock. */
export class DesignRoute {
    finalized = inject(FinalizedProjects);
    leads = inject(Leads);
    consent = inject(HandOverConsent);
    loader = inject(Loader);
    toasts = inject(Toasts);
    design;
    to({ holder, label }, lead) {
        return {
            confirm: () => this.askConsent(lead, label),
            prepare: () => this.changeLock(lead),
            addressee: () => holder.OWNER_GROUP,
        };
    }
    async askConsent(lead, label) {
        this.design = await this.consent.ask(this.finalized.findProject(lead), {
            notFound: 'No finalized project found.Please finalize a project and try again later.!!',
            lookupFailed: 'Unable to fetch finalized design.Please try again later.!!',
            consequence: lockedWith(label),
            question: 'Do you want to do that?',
        });
        return !!this.design;
    }
    async changeLock(lead) {
        const change = lockChange(lead, this.design?.isLocked);
        if (!change || !this.design)
            return;
        await this.leads.stillWhere(lead);
        const waiting = `Please wait ${change === 'lock' ? 'Locking' : 'Unlocking'} project...`;
        try {
            await this.loader.during(this.finalized.updateProjectLockStatus(change, this.design), waiting);
        }
        catch (failure) {
            const failed = `Unexpected errror occured while ${change}ing design.Please try again later.!!`;
            this.toasts.showFailure(failure, failed);
            throw new AlreadyTold();
        }
    }
}
/** A D&O user's way: no list of errors, and the design is always unlocked. */
export class DnoRoute {
    finalized = inject(FinalizedProjects);
    users = inject(UserDirectory);
    dialogs = inject(Dialogs);
    toasts = inject(Toasts);
    toDesignation = 'DESIGNER';
    to({ label }, lead) {
        return {
            confirm: () => this.dialogs.ask(`You are transfering control to ${label}.Do you want to do that?`),
            prepare: () => this.handleQueryRaisedByDNO(lead),
            addressee: () => this.toDesignation,
        };
    }
    async handleQueryRaisedByDNO(lead) {
        const designer = await this.users
            .requireUserInfo(String(lead.LAST_UPDATED_BY_DESIGNER ?? ''))
            .catch((failure) => {
            void this.tellLookupFailure(failure);
            throw new AlreadyTold();
        });
        this.toDesignation = String(designer?.DESIGNATION || 'DESIGNER');
        await this.finalized.unlockForDesigner(lead);
    }
    async tellLookupFailure(failure) {
        const reason = failureText(failure) ?? '';
        if (!isRefusal(failure)) {
            if (reason !== OLD_VERSION)
                return this.toasts.showFailure(failure);
            return this.dialogs.notice(undefined, 'Old app version detected, please update the app from store.');
        }
        if (reason === OLD_VERSION) {
            return this.dialogs.notice('Old app version detected, please update your app from playstore.');
        }
        return UNKNOWN_DESIGNER.includes(reason)
            ? this.dialogs.notice('Either No such user exist or there are no Dealer code specified for the mentioned designer.')
            : this.dialogs.notice('Failed to raise Query !', 'Please try again');
    }
}
