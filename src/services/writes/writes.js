import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { AlreadyTold, Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { accepted } from '../requests/replies';
import { hasAnswered, RequestFailure } from '../requests/send';
import { Turns } from '../values/turns';
const MAYBE_SAVED = 'No answer came. It may have been saved: try again, and the app checks that first.';
const SAVED_BEFORE = 'This had been saved before you changed it. Your change was not saved.';
const SAVED_AFTER_ALL = 'What got no answer a moment ago has been saved after all.';
/** Milliseconds. A request can reach the service after the app has given it up. */
const LATE = 20_000;
/** Two tries of one write differ in the moment at which they were made. A day that was picked stays. */
const withoutMoments = (record) => JSON.stringify(record, (_, value) => typeof value === 'string' ? value.replace(/^\d{14,}$|\d\d:\d\d:\d\d(\.\d+)?/g, '') : value);
const unclear = (reason) => new RequestFailure(0, 'Unclear', { USER_DATA: reason });
/** Whether it can't be told yet if a write is stored. What else belongs to the record then waits for the next try. */
export const isUnclear = (failure) => failure instanceof RequestFailure && failure.statusText === 'Unclear';
/**
 * The one way in which something is stored. The services keep whatever they are sent, and know neither revisions nor
 * repeated requests, so an old copy would undo newer work, and a second try would double it. Writes about one lead
 * therefore take turns, rest on what is stored by then, and are looked for when no clear answer comes.
 */
let Writes = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Writes = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Writes = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        dialogs = inject(Dialogs);
        toasts = inject(Toasts);
        loader = inject(Loader);
        lines = new Map();
        doubts = new Map();
        revisions = new Map();
        /** Leads whose readers have not been told yet. */
        outdated = new Set();
        generation = 0;
        followers = new Set();
        /**
         * Stores something about a lead, or, before there is one, about a customer's number. Rejects when it was refused or
         * not stored, and when that can't be told.
         */
        write(about, write) {
            return this.inTurn(String(about), () => this.run(String(about), write));
        }
        /** Resolves once nothing about this lead is on its way any more; nothing when that is so already. */
        underWay(about) {
            this.forgetLastUser();
            return this.lines.get(String(about))?.turns.take(() => Promise.resolve());
        }
        /** A read that a write has overtaken is out of date, and made again. */
        async latest(about, read) {
            const revision = this.revisions.get(String(about));
            const value = await read();
            return revision === this.revisions.get(String(about)) ? value : this.latest(about, read);
        }
        /** Tells whatever shows this lead to read it again: something was stored, or is not as it was shown. */
        changed(about) {
            const lead = String(about);
            this.revisions.set(lead, (this.revisions.get(lead) ?? 0) + 1);
            this.outdated.add(lead);
            this.tellReaders(lead);
        }
        /** A moment later, and not while more is on its way: several writes are followed by one read. */
        tellReaders(lead) {
            setTimeout(() => {
                if (this.lines.has(lead) || !this.outdated.delete(lead))
                    return;
                for (const { about, readAgain } of [...this.followers])
                    if (String(about()) === lead)
                        readAgain();
            });
        }
        /** A logout ends no request, so turns and doubts belong to one sign-in. */
        forgetLastUser() {
            if (this.generation === this.http.currentGeneration)
                return;
            this.generation = this.http.currentGeneration;
            this.lines.clear();
            this.doubts.clear();
        }
        async inTurn(about, work) {
            this.forgetLastUser();
            const line = this.lines.get(about) ?? { turns: new Turns(), waiting: 0 };
            this.lines.set(about, line);
            line.waiting++;
            try {
                return await line.turns.take(work);
            }
            finally {
                line.waiting--;
                if (!line.waiting && this.lines.get(about) === line)
                    this.lines.delete(about);
                this.tellReaders(about);
            }
        }
        async run(about, write) {
            const key = `${write.kind} ${about}`;
            const record = withoutMoments(write.record);
            const earlier = this.doubts.get(key);
            if (earlier) {
                const stored = await this.lookFor(earlier);
                if (stored !== undefined) {
                    this.doubts.delete(key);
                    this.changed(about);
                    if (earlier.record === record)
                        return stored;
                    if (!write.replaces)
                        throw unclear(SAVED_BEFORE);
                }
                else if (!earlier.find || earlier.showsLate) {
                    await this.confirm('This may have been saved already. Do you want to send it again?');
                }
            }
            const ground = (await write.before?.());
            const isOffline = !navigator.onLine;
            let reply;
            try {
                reply = accepted(await write.send({}, ground));
            }
            catch (failure) {
                if (isOffline || hasAnswered(failure))
                    throw failure;
                const { find, showsLate } = write;
                const doubt = { record, find: find && (() => find(ground)), showsLate };
                this.doubts.set(key, doubt);
                const stored = await this.lookFor(doubt);
                if (stored === undefined) {
                    doubt.wasMissing = !!find && !showsLate;
                    setTimeout(() => this.doubts.get(key) === doubt && void this.lookLate(about, doubt), LATE);
                    throw doubt.wasMissing ? failure : unclear(MAYBE_SAVED);
                }
                reply = stored;
            }
            this.doubts.delete(key);
            this.changed(about);
            return reply;
        }
        /** A question in the middle of a write, which the loader would cover. Without a yes, the step ends. */
        async confirm(question) {
            const loading = this.loader.loading();
            this.loader.dismissLoader();
            if (!(await this.dialogs.ask(question)))
                throw new AlreadyTold();
            if (loading)
                this.loader.showLoader(loading);
        }
        /** Whether a write that got no clear answer is stored, as far as that can be looked up. */
        async lookFor({ find, wasMissing }) {
            try {
                return (await find?.());
            }
            catch (failure) {
                throw wasMissing ? failure : unclear(MAYBE_SAVED);
            }
        }
        async lookLate(about, { find }) {
            if ((await find?.().catch(() => undefined)) === undefined)
                return;
            this.toasts.showToast(SAVED_AFTER_ALL);
            this.changed(about);
        }
    };
    return Writes = _classThis;
})();
export { Writes };
