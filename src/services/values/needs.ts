/** What a step needs, each thing by its name, and whether it is there. */
export type Needs = Readonly<Record<string, unknown>>;

export function missingOf(needs: Needs): string[] {
  return Object.keys(needs).filter((name) => !needs[name]);
}

const MOST_NAMES = 5;

/** "a, b, c": a phone shows that above the buttons, so of a long list only the first ones are named. */
export function namesOf(missing: readonly string[]): string {
  const rest = missing.length - MOST_NAMES;
  return rest > 1 ? `${missing.slice(0, MOST_NAMES).join(', ')} and ${rest} more` : missing.join(', ');
}
