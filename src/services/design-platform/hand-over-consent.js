import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { Navigation } from '../navigation/navigation';
import { TechCheck } from './reports/tech-check';
export const NO_FINALIZED_PROJECT = 'No finalized project attached.Please try again later.!!';
/** The consequence of a hand-over that locks the design. */
export const lockedWith = (team) => ` and the site's control will be transferred to ${team} and the design will be locked to prevent any additional changes until you regain control`;
/** Whoever hands a lead on first accepts the errors of its finalized design. */
let HandOverConsent = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HandOverConsent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HandOverConsent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        techCheck = inject(TechCheck);
        navigation = inject(Navigation);
        loader = inject(Loader);
        toasts = inject(Toasts);
        /**
         * Gives the design after YES, and nothing after NO or when it has said why there is no design.
         * A question that is left never resolves, so ask before the step's `submitter()`, not inside it.
         */
        async ask(finding, texts) {
            const { loading = 'Fetching errors in design if any...', notFound = NO_FINALIZED_PROJECT, lookupFailed = 'Unable to fetch errors in finalized design.Please try again later.!!', } = texts;
            // Asked over another screen, the question would seem to be about that screen's lead.
            const screen = this.navigation.showing()?.element;
            const isStillWanted = () => this.navigation.showing()?.element === screen;
            const project = await this.loader.during(finding, loading).catch(() => undefined);
            if (!isStillWanted())
                return undefined;
            if (!project?.id) {
                this.toasts.showToast(project === undefined ? lookupFailed : notFound);
                return undefined;
            }
            this.loader.showLoader(loading);
            const consents = await this.techCheck.errorsConfirmationAlert('Status of issues in finalized design', `By Clicking "YES" you are giving your consent to the above errors in design(if any)${texts.consequence}.!`, texts.question, project.id, false, isStillWanted);
            return consents ? project : undefined;
        }
    };
    return HandOverConsent = _classThis;
})();
export { HandOverConsent };
