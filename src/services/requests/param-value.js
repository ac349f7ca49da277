/** The two lists alone. */
export function paramValueLists(filter) {
    const pairs = Object.entries(filter);
    return { PARAM: pairs.map(([KEY]) => ({ KEY })), VALUE: pairs.map(([, KEY]) => ({ KEY })) };
}
/** The filter's fields as plain members, and again as the two lists. Each call builds a new request. */
export function separteKeyValuePair(filter) {
    return { ...filter, ...paramValueLists(filter) };
}
