/**
 * Runs work one piece at a time, or `atOnce` so many, in the order it was asked for. A failure reaches only its own
 * caller.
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
