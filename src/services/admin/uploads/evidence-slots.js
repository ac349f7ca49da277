import { computed, inject, signal } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { FileComments } from './file-comments';
import { FileSender } from './file-sender';
import { namesOf } from './upload-rules';
/** One picked file of a form. */
export class EvidenceSlot {
    imgName;
    picked;
    /** "failed" also stands for a file that the person called off. */
    state = signal('uploading');
    /** Empty until the file is stored. */
    serverUrl = '';
    constructor(imgName, picked) {
        this.imgName = imgName;
        this.picked = picked;
    }
}
/**
 * The files of a form: each is stored when it is picked, and recorded when the form is saved. Make it where `inject`
 * works, feed it from `<app-upload-button (picked)="evidence.add($event)">` and show it with `<app-evidence-list>`.
 *
 * ```ts
 * if (!(await this.evidence.settled())) return;
 * await this.submit({
 *   checks: [[this.evidence.hasFiles(), 'Please upload…']],
 *   send: async (once) => {
 *     await once('record', () => …);
 *     await this.evidence.record(() => siteFileComment(site, { … }));
 *   },
 * });
 * ```
 */
export class EvidenceSlots {
    comments = inject(FileComments);
    loader = inject(Loader);
    sender;
    listed = signal([]);
    uploads = new WeakMap();
    /** In the order in which they were picked. */
    slots = this.listed.asReadonly();
    /** Whether a file has been stored and is still listed. No other counts as evidence. */
    hasFiles = computed(() => this.slots().some(({ state }) => state() === 'stored' || state() === 'recorded'));
    constructor(settings) {
        this.sender = new FileSender(settings);
    }
    /** Starts the uploads, and gives their slots at once: a form with a row for each file keeps the slot in the row. */
    add(files) {
        return files.map((picked) => {
            const slot = new EvidenceSlot(namesOf(picked.file.name, picked.source).fullName, picked);
            this.listed.update((slots) => [...slots, slot]);
            this.uploads.set(slot, this.upload(slot));
            return slot;
        });
    }
    /** For a file that has failed. */
    tryAgain(slot) {
        slot.state.set('uploading');
        this.uploads.set(slot, this.upload(slot));
    }
    /** Its file no longer counts, and is not recorded. */
    remove(slot) {
        this.listed.update((slots) => slots.filter((other) => other !== slot));
    }
    /**
     * Waits until no listed file is on its way. Await it before the form's checks, and never under a loader, which
     * would cover an upload's questions. Gives false if one of those that it waited for was not stored: the form
     * then stays, so that it can be tried again.
     */
    async settled() {
        const running = this.slots().filter(({ state }) => state() === 'uploading');
        if (!running.length)
            return true;
        this.sender.showLoader();
        await Promise.all(running.flatMap((slot) => this.uploads.get(slot) ?? []));
        return (await this.settled()) && running.every(({ state }) => state() !== 'failed');
    }
    /**
     * Writes a comment for each stored file that has none yet, side by side. When one is not accepted it rejects with
     * `AlreadyTold`, once all have answered; the next call then writes only what is missing.
     */
    async record(commentOf) {
        const missing = this.slots().filter(({ state }) => state() === 'stored');
        const writes = missing.map(async (slot) => {
            await this.comments.record(slot.serverUrl, commentOf(slot));
            slot.state.set('recorded');
        });
        if (writes.length)
            await this.loader.during(Promise.allSettled(writes));
        await Promise.all(writes);
    }
    async upload(slot) {
        const sent = await this.sender.send(slot.picked);
        if (!sent || sent === 'failed')
            return slot.state.set('failed');
        slot.serverUrl = sent.link;
        slot.state.set('stored');
        this.sender.tellSuccess(sent);
    }
}
