import { signal } from '@angular/core';
import { isUnclear } from './writes';

/**
 * For a form whose record something else follows, such as its pictures: `sent.during(() => this.deliveries.add(…))`. What
 * was sent can't be changed then, unless it is certain that it isn't stored: the next try has to be the same.
 */
export class SentOnce {
  private readonly sent = signal(false);
  readonly isLocked = this.sent.asReadonly();

  async during<Reply>(write: () => Promise<Reply>): Promise<Reply> {
    this.sent.set(true);
    try {
      return await write();
    } catch (failure) {
      this.sent.set(isUnclear(failure));
      throw failure;
    }
  }
}
