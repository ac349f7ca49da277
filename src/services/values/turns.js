/** Runs work one piece at a time, in the order it was asked for. A failure reaches only its own caller. */
export class Turns {
    last = Promise.resolve();
    take(work) {
        const turn = this.last.then(work);
        this.last = turn.catch(() => undefined);
        return turn;
    }
}
