export const hasSameContent = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** What has been `typed` since the `start`, and for the other entries what is stored `now`. */
export function mergeEntries<Entries extends object>(typed: Entries, start: Entries, now: Entries): Entries {
  const touched = Object.entries(typed).filter(
    ([name, value]) => !hasSameContent(value, Reflect.get(start, name)),
  );
  return { ...now, ...Object.fromEntries(touched) };
}
