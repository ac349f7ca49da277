import { computed, inject, signal } from '@angular/core';
import { DevicePosition } from '@services/device/device-position';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { stampedName } from '@services/files/compress-image.service';
import { UserService } from '@services/session/user.service';
import { backEndMoment, distinctMoment } from '@services/values/dates';
import { ImageLists } from '@services/records/documents/image-lists';
/** One list of a `LeadPictures`: what it shows, and what is stored. A request that fails says so itself. */
export class LeadPictureList {
    eventType;
    owner;
    lists = inject(ImageLists);
    toasts = inject(Toasts);
    loader = inject(Loader);
    user = inject(UserService);
    position = inject(DevicePosition);
    lastRead = signal(undefined);
    entries = signal([]);
    /** How the last read went; absent until the first has ended. */
    state = computed(() => this.lastRead()?.state);
    constructor(eventType, owner) {
        this.eventType = eventType;
        this.owner = owner;
    }
    /** What it is written under. */
    get name() {
        return {
            SITE_ID: this.owner.lead()?.SITE_ID ?? '',
            USER_ID: this.user.USERNAME(),
            AGENT_CODE: this.owner.dealerCode(),
            IMAGE_EVENT_TYPE: this.eventType,
        };
    }
    async read() {
        const lead = this.owner.lead();
        if (!lead)
            return;
        const USER_ID = this.owner.readsAsUser ? this.user.USERNAME() : (lead.CREATED_BY ?? '');
        try {
            const stored = await this.lists.read({ ...this.name, USER_ID, AGENT_CODE: lead.AGENT_CODE });
            this.lastRead.set(stored);
            if (stored.state === 'sound')
                this.entries.set(stored.entries);
        }
        catch (failure) {
            this.lastRead.set({ state: 'failed' });
            this.toasts.showFailure(failure);
        }
    }
    /** For a file that has arrived in the store. It shows, and counts, once `postImage` has recorded it. */
    entryOf(siteId, { assetUrl, file }) {
        const now = distinctMoment();
        const extension = file.name.split('.').slice(1, 2);
        return {
            IMAGE_PATH: assetUrl,
            IMAGE_CAPTION: [stampedName(siteId, file.name, now), ...extension].join('.'),
            UPLOADED_DATE: backEndMoment(now),
            latitude: this.position.currentLatitude,
            longitude: this.position.currentLongitude,
        };
    }
    /** Resolves with whether the list was written. */
    async postImage(entries) {
        try {
            await this.loader.during(this.write(entries));
        }
        catch (failure) {
            this.toasts.showFailure(failure);
            return false;
        }
        return true;
    }
    /** Rejects when the list was not written, and leaves the telling to its caller. */
    async write(entries) {
        await this.lists.write(this.name, entries);
        this.entries.set(entries);
        this.lastRead.set({ state: 'sound', entries: [...entries] });
    }
    /** Writes back what can be kept of a damaged list. Resolves with whether that worked. */
    async fixImageUploadData() {
        const stored = this.lastRead();
        if (stored?.state === 'damaged' && stored.entries)
            return this.postImage(stored.entries);
        this.entries.set([]);
        this.toasts.showToast('Unable to fix images.Please contact zivav team!');
        return false;
    }
    /** The entry is found by its link, since a read in between makes new entries. */
    without({ IMAGE_PATH }) {
        const position = this.entries().findIndex((entry) => entry.IMAGE_PATH === IMAGE_PATH);
        return this.entries().filter((_, index) => index !== position);
    }
}
