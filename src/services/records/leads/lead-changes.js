import { __esDecorate, __runInitializers } from "tslib";
import { DestroyRef, inject, Injectable } from '@angular/core';
import { sameDay } from '../../values/dates';
import { isAbsent, textOf } from '../../values/held';
import { Writes } from '../../writes/writes';
import { leadPart } from './lead-reader';
/** What lists or counts leads follows this: `followWrites(() => LEADS, …)`. Any of them can join or leave a list. */
export const LEADS = 'leads';
/** Where a lead stands, and with whom. */
const PLACE = ['CURRENT_STAGE', 'INSTALLATION_PHASE', 'OWNER_GROUP'];
export const isLost = (lead) => lead.STATUS === 'LOST';
/** Some bodies carry the id as a number. */
export const concerns = (change, lead) => String(change.SITE_ID) === String(lead.SITE_ID);
/** Whether the change takes the lead to another stage, phase or team, or out of the workflow. */
export function moves(change, lead) {
    return isLost(change) || PLACE.some((field) => !!change[field] && change[field] !== lead[field]);
}
/** Whether two spellings are one value: the service writes days, amounts and missing values in several ways. */
export function sameValue(one, other) {
    if (isAbsent(one) || isAbsent(other))
        return isAbsent(one) && isAbsent(other);
    const [text, otherText] = [textOf(one).trim(), textOf(other).trim()];
    if (text === otherText || Number(text) === Number(otherText))
        return true;
    return /^\d{4}/.test(text) && /^\d{4}/.test(otherText) && text.length > 7 && sameDay(text, otherText);
}
/** Whether a stored record holds all that a write leaves on it. */
export const hasEvery = (lead, left) => Object.entries(left).every(([member, value]) => sameValue(Reflect.get(lead, member), value));
/** Some lists give the two phases of the installation as stages of their own, and the first one may go unnamed. */
function stageOf({ CURRENT_STAGE, INSTALLATION_PHASE }) {
    if (CURRENT_STAGE !== 'INSTALLATION')
        return textOf(CURRENT_STAGE);
    return textOf(INSTALLATION_PHASE) || 'INSTALLATION_PHASE_1';
}
/** Whether a lead is still where somebody saw it. A list's row may lack a member, which then says nothing. */
export const isWhereSeen = (seen, now) => isLost(seen) === isLost(now) &&
    (seen.CURRENT_STAGE === undefined || stageOf(seen) === stageOf(now)) &&
    ['OWNER', 'OWNER_GROUP'].every((member) => seen[member] === undefined || sameValue(seen[member], now[member]));
/** Tells whatever shows a lead of each write to it, at the moment when that is stored. */
let LeadChanges = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadChanges = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadChanges = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        writes = inject(Writes);
        listeners = new Set();
        stored(change) {
            // An update sends members as they came, and the screens take these in.
            const sound = leadPart.read(change) ?? change;
            for (const listener of this.listeners)
                listener(sound);
            if (change.SITE_ID)
                this.writes.changed(change.SITE_ID);
            this.writes.changed(LEADS);
        }
    };
    return LeadChanges = _classThis;
})();
export { LeadChanges };
/** Listens for as long as the calling component lives. */
export function onLeadStored(listener) {
    const { listeners } = inject(LeadChanges);
    listeners.add(listener);
    inject(DestroyRef).onDestroy(() => listeners.delete(listener));
}
