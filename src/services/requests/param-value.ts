/** The lookups' request form: names and values of the filter as two parallel lists. */
export interface ParamValueRequest {
  PARAM: { KEY: string }[];
  VALUE: { KEY: unknown }[];
}

/** The two lists alone. */
export function paramValueLists(filter: object): ParamValueRequest {
  const pairs: [string, unknown][] = Object.entries(filter);
  return { PARAM: pairs.map(([KEY]) => ({ KEY })), VALUE: pairs.map(([, KEY]) => ({ KEY })) };
}

/** The filter's fields as plain members, and again as the two lists. Each call builds a new request. */
export function separteKeyValuePair<Filter extends object>(filter: Filter): Filter & ParamValueRequest {
  return { ...filter, ...paramValueLists(filter) };
}
