import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { StepUnderWay } from '@services/feedback/step-under-way';
import { PopoverService, } from '@services/navigation/popover.service';
import { screenCloser } from '@services/navigation/screen-hooks';
import { concerns, isWhereSeen, moves, onLeadStored, } from '@services/records/leads/lead-changes';
import { Leads } from '@services/records/leads/leads';
import { followWrites } from '@services/writes/follow';
export const takesAway = (change, site) => concerns(change, site) && moves(change, site);
/**
 * True from the moment a move of the site is stored, or once a write has found it elsewhere. Its row is out of date
 * then, and the screen takes no step any more. Call it in the screen's class.
 */
export function whenMoved(site) {
    const leads = inject(Leads);
    const hasMoved = signal(false);
    onLeadStored((change) => takesAway(change, site()) && hasMoved.set(true));
    followWrites(() => site().SITE_ID, async () => {
        if (hasMoved())
            return;
        const now = await leads.loadLead(site().SITE_ID, site().AGENT_CODE).catch(() => undefined);
        if (now && !isWhereSeen(site(), now))
            hasMoved.set(true);
    });
    return hasMoved.asReadonly();
}
/** The desks' questions and success dialogs, which have titles. */
let DeskDialogs = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskDialogs = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskDialogs = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        dialogs = inject(Dialogs);
        async confirm(question) {
            return (await this.dialogs.ask(question, 'Alert !!')) === true;
        }
        async sucessAlert(message) {
            await this.dialogs.open({
                title: 'Success !!',
                message,
                buttons: [{ text: 'OK' }],
                backdropDismiss: false,
            });
        }
    };
    return DeskDialogs = _classThis;
})();
export { DeskDialogs };
/**
 * Gives the function that asks in a desk's modal why a site goes back to its designer, and closes the screen once
 * it has gone. That screen provides `StepUnderWay`.
 */
export function reasonAsker() {
    const popovers = inject(PopoverService);
    const underWay = inject(StepUnderWay);
    const closeScreen = screenCloser();
    return async (name, params) => {
        if ((await popovers.openDeskModal(name, params, 'referback', underWay)) === 'submit')
            await closeScreen();
    };
}
