import { backEndDate, sameDay } from '../../values/dates';
import { sameValue } from './lead-changes';
/**
 * The entries of a form that makes a new record, prefilled from the lead. They are compared by their content, and no
 * update of the lead carries them.
 */
export function prefilled(read) {
    const same = (one, other) => JSON.stringify(one) === JSON.stringify(other);
    const merge = (typed, start, now) => {
        const touched = Object.entries(typed).filter(([name, value]) => !same(value, Reflect.get(start, name)));
        return { ...now, ...Object.fromEntries(touched) };
    };
    return { read, send: () => ({}), same, merge, settle: (_, start) => start };
}
/** A single entry. Texts are compared without the blanks around them, unless it says otherwise. */
export function field({ same = (one, other) => one.trim() === other.trim(), ...how }) {
    return {
        ...how,
        same,
        merge: (typed, start, now) => (same(typed, start) ? now : typed),
        settle: (typed, start, stored) => {
            const sent = Object.entries(how.send(typed));
            const isStored = sent.every(([member, value]) => sameValue(Reflect.get(stored, member), value));
            return sent.length && isStored ? typed : start;
        },
    };
}
const textIn = (lead, member) => String(lead?.[member] ?? '');
/** A member that goes back as it was typed. */
const text = (member) => field({
    read: (lead) => textIn(lead, member),
    send: (entry) => ({ [member]: entry }),
});
/** A day. It is read from another member than the one that an update sends. `preset` is for a lead without one. */
export const day = (sent, member, preset = () => '') => field({
    read: (lead) => backEndDate(lead?.[member]) || preset(),
    send: (entry) => ({ [sent]: entry }),
    same: sameDay,
});
/** An entry that the lead's update doesn't carry, since another request stores it. */
export const storedApart = (member) => field({ read: (lead) => textIn(lead, member), send: () => ({}) });
/**
 * A form over a lead, each entry written down once: `leadForm({ sitesType: 'TYPE_OF_SITE', … })`. From this come the
 * form's model, what its steps send, what of it is unsaved, and what a colleague has changed meanwhile.
 */
export class LeadForm {
    fields;
    constructor(table) {
        this.fields = Object.entries(table).map(([name, one]) => [
            name,
            typeof one === 'string' ? text(one) : one,
        ]);
    }
    read(lead) {
        return this.each((one) => one.read(lead));
    }
    send(entries) {
        const sent = this.fields.map(([name, one]) => one.send(entries[name]));
        return Object.assign({}, ...sent);
    }
    same(one, other) {
        return this.fields.every(([name, entry]) => entry.same(one[name], other[name]));
    }
    merge(typed, start, now) {
        return this.each((one, name) => one.merge(typed[name], start[name], now[name]));
    }
    settle(typed, start, stored) {
        return this.each((one, name) => one.settle(typed[name], start[name], stored));
    }
    /** Whether an entry differs from what the lead holds. */
    differs(name, entries, lead) {
        return !this.fields.some(([other, one]) => other === name && one.same(entries[name], one.read(lead)));
    }
    each(make) {
        return Object.fromEntries(this.fields.map(([name, one]) => [name, make(one, name)]));
    }
}
export const leadForm = (table) => new LeadForm(table);
