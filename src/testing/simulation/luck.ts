import { day } from '../../../backend/dates.ts';

type Chance = () => number;

function chance(names: string): Chance {
  let state = 2166136261;
  for (const char of names) state = Math.imul(state ^ char.charCodeAt(0), 16777619);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

/** Makes random choices that depend only on the given names. So leaving out one event changes no other. */
export class Luck {
  /** The next random number, from 0 to 1. */
  next: Chance;

  constructor(...names: (string | number)[]) {
    this.next = chance(names.join('|'));
  }

  /** Makes the same choices once more, except for about every third one. */
  correctedBy(other: Luck): Luck {
    const corrected = new Luck();
    corrected.next = () => {
      const [before, now] = [this.next(), other.next()];
      return other.isLikely(0.3) ? now : before;
    };
    return corrected;
  }

  below(limit: number): number {
    return Math.floor(this.next() * limit);
  }

  isLikely(share: number): boolean {
    return this.next() < share;
  }

  pick<Value>(values: readonly Value[]): Value {
    return values[this.below(values.length)] as Value;
  }

  shuffled<Value>(values: readonly Value[]): Value[] {
    const places = values.map((value) => ({ value, place: this.next() }));
    return places.sort((one, other) => one.place - other.place).map(({ value }) => value);
  }

  /** A random number that nobody else is likely to get. */
  number(): number {
    return 100_000 + this.below(900_000);
  }

  day(from = 1, to = 300): string {
    return day(from + this.below(to - from));
  }
}
