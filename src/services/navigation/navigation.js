import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, InjectionToken, signal } from '@angular/core';
import { AppEvents } from '../events/app-events';
import { Loader } from '../feedback/loader';
import { Overlays } from '../feedback/overlays';
import { UnsentFiles } from '../files/unsent-files';
import { environment } from '../settings/environment';
import { Turns } from '../values/turns';
import { viewLoader } from './views';
export const SCREENS = new InjectionToken('screens');
/**
 * What stays on the stack: the login and the first screen, and the newest, which are enough for a list, its
 * detail and four screens above them. Each tap in the side menu pushes a screen, all day long.
 */
const KEPT = { oldest: 2, newest: 6 };
/** The one stack of screens. Screens open each other by name, and each is its own download. */
let Navigation = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Navigation = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Navigation = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        screens = inject(SCREENS);
        events = inject(AppEvents);
        overlays = inject(Overlays);
        loader = inject(Loader);
        unsent = inject(UnsentFiles);
        loadView = viewLoader(SCREENS);
        opening = new Set();
        /** The screen that was asked for last. One that is still downloading when the person goes elsewhere stays shut. */
        wanted;
        moves = new Turns();
        stack;
        /** The side-menu entry shown as current; a dealer switch opens it anew. */
        activePage = signal(undefined);
        /** The screen on top of the stack. */
        showing = signal(undefined);
        /** Whether a screen that was asked for is still on its way. */
        get isOpening() {
            return this.opening.size > 0;
        }
        attach(stack) {
            this.stack = stack;
            const note = ({ target }) => {
                const element = target;
                if (element.dataset['screen'])
                    this.showing.set({ name: element.dataset['screen'], element });
            };
            stack.addEventListener('ionViewWillEnter', note, { capture: true });
        }
        async push(name, ...[params]) {
            await this.open(name, params ?? {});
        }
        /** Opens an area of the side menu and marks it as the current one. */
        async openArea(name) {
            if (await this.open(name, {}))
                this.activePage.set(name);
        }
        /** After a step that has changed the counters: goes on to the list where the lead now is. See `screenMover`. */
        async moveOnTo(list, from) {
            this.events.refreshMenuCounter();
            if (this.isShowing(from))
                await this.openArea(list);
        }
        /** Whether an element is part of the screen on top. */
        isShowing(part) {
            return !!this.showing()?.element.contains(part);
        }
        /** Takes the showing screen off the stack, with `count` also those below it, but never the last one. */
        async pop(count = 1) {
            const screen = this.showing();
            this.wanted = undefined;
            await this.inTurn(async (length) => {
                const removable = Math.min(count, length - 1);
                // A second Back that was meant for the same screen must not pass by the one below it.
                if (removable > 0 && screen === this.showing())
                    await this.stack.removeIndex(length - removable, removable);
            });
        }
        /** Takes the screen around an element off the stack, if it is still there. See `screenCloser`. */
        async close(part) {
            if (this.isShowing(part))
                return this.pop();
            await this.inTurn(async (length) => {
                for (let index = length - 1; index > 0; index--) {
                    if ((await this.stack.getByIndex(index))?.element?.contains(part))
                        await this.stack.removeIndex(index, 1);
                }
            });
        }
        /** Takes screens off the stack and puts a fresh one in their place. */
        async replace(count, name, ...[params]) {
            await this.open(name, params ?? {}, () => count);
        }
        /**
         * Opens a screen in place of the newest one of its name and of all above that; where there is none, in place of
         * the screen being left. For back rules and finishing steps, whose next screen often lies on the stack already.
         * After a reply, use `screenReplacer`.
         */
        async openAnew(name, ...[params]) {
            await this.open(name, params ?? {}, async (length) => {
                for (let index = length - 1; index > 0; index--) {
                    if ((await this.stack.getByIndex(index))?.element?.dataset['screen'] === name)
                        return length - index;
                }
                return 1;
            });
        }
        /** After a logout: a new login screen, with nothing of the last user left above or below it. */
        async startOver() {
            this.overlays.abandonAll();
            this.unsent.startOver();
            this.loader.dismissLoader();
            await this.replace(Infinity, 'LoginPage', { afterLogout: true });
            this.activePage.set(undefined);
        }
        /** Starts the download of a screen that is likely to be next. */
        preload(name) {
            this.screens[name]?.().catch(() => undefined);
        }
        async open(name, params, replacing) {
            const request = name + JSON.stringify(params);
            this.wanted = request;
            // A second tap while the screen is still on its way would open it twice.
            if (this.opening.has(request))
                return false;
            this.opening.add(request);
            try {
                const view = await this.loadView(name);
                if (!view || this.wanted !== request)
                    return false;
                const viewIsReady = (element) => {
                    element.dataset['screen'] = name;
                    if (environment.automation)
                        element.dataset['params'] = JSON.stringify(params);
                    return Promise.resolve();
                };
                await this.inTurn(async (length) => {
                    const removable = Math.min((await replacing?.(length)) ?? 0, length);
                    await this.stack.push(view, params, { viewIsReady });
                    if (removable > 0)
                        await this.stack.removeIndex(length - removable, removable);
                    const surplus = length + 1 - removable - KEPT.oldest - KEPT.newest;
                    if (surplus > 0)
                        await this.stack.removeIndex(KEPT.oldest, surplus);
                });
                return true;
            }
            finally {
                this.opening.delete(request);
            }
        }
        /** The stack's positions hold only between two transitions, so each move waits for the one before it. */
        inTurn(move) {
            return this.moves.take(async () => move(await this.stack.getLength()));
        }
    };
    return Navigation = _classThis;
})();
export { Navigation };
