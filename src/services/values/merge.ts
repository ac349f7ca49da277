export const hasSameContent = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * What has been `typed` since the `start`, and for the other entries what is stored `now`. A try without an answer may have
 * stored what it has `sent`, so an entry that is other than there counts as typed too.
 */
export function mergeEntries<Entries extends object>(
  typed: Entries,
  start: Entries,
  now: Entries,
  sent = start,
): Entries {
  const touched = Object.entries(typed).filter(([name, value]) =>
    [start, sent].some((before) => !hasSameContent(value, Reflect.get(before, name))),
  );
  return { ...now, ...Object.fromEntries(touched) };
}
