import { followWrites } from '@services/writes/follow';
import { computed, inject, signal } from '@angular/core';
import { ReadChain } from '@services/admin/requests/read-chain';
import { isSameSite, onSiteStored } from '@services/admin/sites/site-changes';
import { historyParams, historyRows } from '@services/admin/sites/site-history';
import { FETCHING_HISTORY, FETCHING_SITE } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { allOf } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
const PLACE = ['CURRENT_STAGE', 'OWNER', 'OWNER_GROUP', 'STATUS'];
/** What most details tell somebody who doesn't own the site. */
export const NOT_THE_OWNER = 'Hi, this site is pending with DC. You cannot make any changes to this site.';
/**
 * The site of a stage's detail screen. It shows `param1` at once; each entry reads the site, then its history, then
 * what the screen has added. Create it in the screen's class and hand it to `<app-site-detail-frame>`:
 *
 *     protected readonly detail = new SiteDetail({ name: 'SitevisitdetailPage', site: this.param1, … });
 *     protected readonly form = this.detail.readNext((site) => this.forms.of(site));
 *
 *     <button appStepRow="…" [lookup]="form" [done]="!!form.value()" (click)="detail.checkOwner() && open()">
 *
 * An update sends the whole site, so a control that leads to one waits for `siteRead`, or for a read after it.
 * After an update that is no move or hand-over it reloads by itself; after those, `reload` is the screen's affair.
 */
export class SiteDetail {
    settings;
    sites = inject(Sites);
    user = inject(AdminUser);
    dialogs = inject(Dialogs);
    navigation = inject(Navigation);
    chain = new ReadChain();
    besides = [];
    moveStored = signal(false);
    lastRead = signal(undefined);
    loads = 0;
    /** This entry's reload of the site. It has failed, too, when the service no longer knows the site. */
    siteRead = this.chain.add(() => this.readSite());
    /** This entry's history. See `rowsOf`. */
    history = this.chain.add(() => this.readHistory());
    /** All reads of this entry as one. */
    everything = {
        state: () => allOf(this.chain, ...this.besides).state(),
        retry: () => allOf(this.chain, ...this.besides).retry(),
    };
    /** The site as last read, and `param1` until then. */
    site = computed(() => this.lastRead() ?? this.settings.site());
    /** The site is lost or in another stage, or a move or hand-over was stored since it was read. */
    hasMovedOn = computed(() => {
        const site = this.site();
        const isElsewhere = this.settings.stages?.includes(site.CURRENT_STAGE ?? '') === false;
        return this.moveStored() || site.STATUS === 'LOST' || isElsewhere;
    });
    /** Whether an update may be built from `site`: this entry's reload has succeeded, and it has not moved on. */
    mayUpdate = computed(() => this.siteRead.state() === 'answered' && !this.hasMovedOn());
    /** True on a screen without an ownership test. */
    isOwner = computed(() => {
        const [test, user, owner] = [this.settings.ownership?.test, this.user.USERID(), this.site().OWNER ?? ''];
        return !test || (test === 'equals' ? user === owner : user.includes(owner));
    });
    constructor(settings) {
        this.settings = settings;
        onScreenEnter(() => this.reload());
        onSiteStored((change) => this.heard(change));
        followWrites(() => this.site().SITE_ID, () => !this.hasMovedOn() && this.reload());
    }
    /**
     * Adds a read of the screen's own, which goes out after the history and after those added before it. It must
     * reject when it fails; that also fails those after it, and "Try again" goes on from there.
     */
    readNext(read) {
        return this.chain.add(() => read(this.site()));
    }
    /** Adds a read that goes out at once on each entry, and neither waits for another nor stops one. */
    readBeside(read) {
        const chain = new ReadChain();
        this.besides.push(chain);
        return chain.add(() => read(this.site()));
    }
    /** Reads everything anew, as an entry does. Never rejects. */
    async reload() {
        this.loads++;
        await Promise.all([this.chain, ...this.besides].map((chain) => chain.run()));
    }
    /** The history rows of a stage, oldest first; none until `history` has answered. */
    rowsOf(stage) {
        return historyRows(this.history.value(), stage);
    }
    /** Whether the user owns the site. Anybody else gets the alert. */
    checkOwner(alert = this.settings.ownership?.alert) {
        if (!this.isOwner())
            void this.dialogs.notice(alert);
        return this.isOwner();
    }
    /** `param1` the site and `param2` the screen's name, as most screens opened from a detail take them. */
    params() {
        return { param1: this.site(), param2: this.settings.name };
    }
    personalDetails() {
        void this.navigation.push('PersonalDetailsPage', this.params());
    }
    followUpdate() {
        if (this.mayUpdate())
            void this.navigation.push('FollowUpDatePage', this.params());
    }
    addDiscussionNotes() {
        if (this.settings.notes !== 'owner' || this.checkOwner())
            void this.navigation.push('DiscussionNotesPage', this.params());
    }
    /**
     * Asks for no ownership: put `checkOwner()` before it where the screen does. A query sends the whole site, so
     * unless that `mayUpdate` the screen doesn't name itself, and the queries can only be read.
     */
    showQueries(more = {}) {
        const params = this.mayUpdate() ? { ...this.params(), ...more } : { param1: this.site() };
        void this.navigation.push('QueriesPage', params);
    }
    taskHistoryView() {
        const history = this.history.value();
        if (history)
            void this.navigation.push('TaskHistoryPage', historyParams(this.settings.name, this.site(), history));
    }
    get needs() {
        return this.settings.needsSuccess ? 'OK and SUCCESS' : undefined;
    }
    async readSite() {
        const { site, siteLoader: loader } = this.settings;
        const { loads } = this;
        const look = { ...FETCHING_SITE, loader, needs: this.needs };
        const read = await this.sites.reload(site(), look);
        if (!read)
            throw new Error('No such site');
        if (loads !== this.loads)
            return read;
        this.lastRead.set(read);
        this.moveStored.set(false);
        return read;
    }
    async readHistory() {
        const loader = this.settings.historyLoader;
        return loader ? this.sites.history(this.site(), { ...FETCHING_HISTORY, loader, needs: this.needs }) : [];
    }
    heard(change) {
        const site = this.site();
        if (isSameSite(change, site) &&
            PLACE.some((member) => member in change && change[member] !== site[member]))
            this.moveStored.set(true);
    }
}
