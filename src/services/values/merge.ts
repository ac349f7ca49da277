export const hasSameContent = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * Merges a form with newer stored values. Entries that the user has changed since the `start` stay as
 * `typed`, and all others take what is stored `now`.
 */
export function mergeEntries<Entries extends object>(typed: Entries, start: Entries, now: Entries): Entries {
  const touched = Object.entries(typed).filter(
    ([name, value]) => !hasSameContent(value, Reflect.get(start, name)),
  );
  return { ...now, ...Object.fromEntries(touched) };
}
