/** Writes a filter as the lookups expect it: its names and its values in two parallel lists. */
export function paramValueLists(filter: object) {
  const pairs: [string, unknown][] = Object.entries(filter);
  return { PARAM: pairs.map(([KEY]) => ({ KEY })), VALUE: pairs.map(([, KEY]) => ({ KEY })) };
}

export type ParamValueRequest = ReturnType<typeof paramValueLists>;

/** The filter's fields as plain members, and again as the two lists. Each call builds a new request. */
export function separteKeyValuePair<Filter extends object>(filter: Filter): Filter & ParamValueRequest {
  return { ...filter, ...paramValueLists(filter) };
}
