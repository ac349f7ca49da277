import type { FullResult, Reporter, TestCase, TestResult } from '@playwright/test/reporter';

/**
 * A step needs one round trip to read what it rests on, and one for each write that has to follow another.
 * The first number says how many more a step may take, and the second how many the steps may take on average.
 * Lower both whenever steps get quicker.
 */
export const MOST_NEEDLESS = 1;
const MOST_ON_AVERAGE = 2.5;

export interface Step {
  trips: number;
  needless: number;
  /** The requests until the user was told, each with the number of its trip. */
  requests: string;
}

/** Prints the round trips of each step, the worst first, and the requests of steps that take too many. */
export default class RoundTrips implements Reporter {
  private readonly steps: (Step & { name: string })[] = [];

  onTestEnd(test: TestCase, { annotations, errors }: TestResult): void {
    const name = test.titlePath().slice(-2).join(': ');
    for (const { message } of errors) console.error(`${name}: ${message}`);
    const measured = annotations.find(({ type }) => type === 'trips')?.description;
    if (measured) this.steps.push({ name, ...(JSON.parse(measured) as Step) });
  }

  onEnd({ status }: FullResult): Promise<Pick<FullResult, 'status'>> {
    this.steps.sort((one, other) => other.needless - one.needless || other.trips - one.trips);
    for (const { name, trips, needless, requests } of this.steps)
      console.log(`${name.padEnd(70)}${trips} trips${needless ? `, ${needless} needless: ${requests}` : ''}`);
    const average = this.steps.reduce((sum, { trips }) => sum + trips, 0) / this.steps.length;
    console.log(`${'Round trips until a step is told as done, on average'.padEnd(70)}${average.toFixed(2)}`);
    // If only a few steps were picked by their name, their average says nothing about all steps.
    const isOver = this.steps.length > 50 && average > MOST_ON_AVERAGE;
    if (isOver) console.error(`On average, ${MOST_ON_AVERAGE} are allowed.`);
    return Promise.resolve({ status: isOver ? 'failed' : status });
  }
}
