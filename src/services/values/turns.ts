/**
 * Runs pieces of work in the order in which they were asked for: one at a time, or up to `atOnce` together.
 * If one fails, only its own caller hears of it, and the next one starts.
 */
export class Turns {
  private readonly waiting: (() => void)[] = [];
  private running = 0;

  constructor(private readonly atOnce = 1) {}

  async take<Result>(work: () => Promise<Result>): Promise<Result> {
    await new Promise<void>((begin) => {
      if (this.running === this.atOnce) this.waiting.push(begin);
      else {
        this.running++;
        begin();
      }
    });
    try {
      return await work();
    } finally {
      const next = this.waiting.shift();
      if (next) next();
      else this.running--;
    }
  }
}
