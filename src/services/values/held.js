export const isAbsent = (value) => value == null || value === '' || value === 'null';
/** A member as it is shown or searched: "" when it is absent. */
export const textOf = (value) => (isAbsent(value) ? '' : String(value));
/** Some rows hold the text "undefined" for a member that was never set. */
export const unlessUndefined = (value) => (value === 'undefined' ? '' : (value ?? ''));
