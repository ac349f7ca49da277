const isAbsent = (value) => value == null || value === '' || value === 'null' || value === 'undefined';
function asText(value) {
    if (isAbsent(value))
        return undefined;
    if (typeof value === 'string')
        return value;
    return typeof value === 'number' || typeof value === 'boolean' ? String(value) : undefined;
}
const isNumeric = (value) => (typeof value === 'number' || (typeof value === 'string' && !!value.trim())) &&
    Number.isFinite(Number(value));
/** Names, remarks, ids that are only shown: a number becomes a text, and nothing the empty one. */
export const text = { read: asText, absent: () => '' };
/** An id that is compared or sent: a number stays one. */
export const id = {
    read: (value) => (typeof value === 'number' ? value : asText(value)),
    absent: () => '',
};
/** A number or a numeric text, as it came. What is no number is no amount, and gives the empty text. */
export const amount = {
    read: (value) => (isNumeric(value) ? value : undefined),
    absent: () => '',
};
/** A day, or a moment, in one of the forms that `readDate` reads. What begins otherwise is none. */
export const day = {
    read: (value) => asText(value)?.match(/^(?!0000)\d{4}([-/]?)(0[1-9]|1[0-2])\1(0[1-9]|[12]\d|3[01])/)?.input,
    absent: () => '',
};
/** A count or a position: always a number. */
export const number = {
    read: (value) => (isNumeric(value) ? Number(value) : undefined),
    absent: () => 0,
};
/** Yes or no, which some services write as 1 and 0. */
export const flag = {
    read(value) {
        const written = asText(value);
        return written === undefined ? undefined : written === 'true' || Number(written) === 1;
    },
    absent: () => false,
};
/** One of these texts. Any other counts as no choice. */
export const choice = (...choices) => ({
    read: (value) => choices.find((one) => one === value),
    absent: () => '',
});
/** Entries that hold nothing go. What is no list is an empty one. */
export function list(entry) {
    return {
        read(value) {
            if (!Array.isArray(value))
                return undefined;
            const entries = value.flatMap((one) => {
                const read = entry.read(one);
                return read === undefined ? [] : [read];
            });
            return isSame(entries, value) ? value : entries;
        },
        absent: () => [],
    };
}
/** A list that always has entries: without any, there is no list. */
export const filled = (entry) => ({
    read(value) {
        const entries = list(entry).read(value);
        return entries?.length ? entries : undefined;
    },
});
/** A list whose entries are found by their position: one that holds nothing keeps its place, as `blank`. */
export const places = (entry, blank) => list({ read: (value) => entry.read(value) ?? blank });
const isSame = (one, other) => one.length === other.length && one.every((entry, index) => entry === other[index]);
/** A field that stays absent, so that the compiler makes each reader of the record think of it. */
export const optional = ({ read }) => ({
    read,
    isOptional: true,
});
/** A field without which the record is none, and goes from its list. */
export const needed = ({ read }) => ({ read });
/** Where a record came from. Copies of it take this along, and JSON leaves it out. */
const ORIGIN = Symbol('origin');
function isFilled(value) {
    // "None" also comes as an empty object.
    return typeof value === 'object' && !!value && !Array.isArray(value) && Object.keys(value).length > 0;
}
/** An object with these fields, and whatever else it came with. */
export function record(fields) {
    const named = Object.entries(fields);
    return {
        blank() {
            const given = named.flatMap(([name, { absent }]) => (absent ? [[name, absent()]] : []));
            return Object.fromEntries(given);
        },
        read(came) {
            if (!isFilled(came))
                return undefined;
            const changes = {};
            for (const [name, field] of named) {
                const value = field.read(came[name]) ?? field.absent?.();
                if (value === undefined && !('isOptional' in field))
                    return undefined;
                if (value !== came[name])
                    changes[name] = value;
            }
            // Most records are sound, and cost no copy.
            if (!Object.keys(changes).length)
                return came;
            const read = { ...came, ...changes };
            read[ORIGIN] = { came, read };
            return read;
        },
    };
}
/** An object whose names are data too. Members that hold nothing go. */
export const byName = (member) => ({
    read(value) {
        if (!isFilled(value))
            return undefined;
        const members = Object.entries(value).map(([name, one]) => [name, member.read(one)]);
        return Object.fromEntries(members.filter(([, one]) => one !== undefined));
    },
});
/**
 * A record for the way back to its service, which keeps what it is sent: a field that nobody has changed since it was
 * read goes back as it came.
 */
export function asItCame(value) {
    const row = value;
    const origin = typeof row === 'object' ? row?.[ORIGIN] : undefined;
    if (!row || !origin)
        return value;
    const untouched = Object.keys(row).filter((name) => row[name] === origin.read[name]);
    const came = Object.fromEntries(untouched.map((name) => [name, origin.came[name]]));
    return { ...row, ...came, [ORIGIN]: undefined };
}
