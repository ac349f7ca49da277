import { signal } from '@angular/core';
import { isUnclear } from './doubts';

/**
 * Locks a form whose record is followed by more, such as its pictures:
 * `lock.during(() => this.deliveries.add(…))`. Once the record was sent, it can't be changed any more, unless
 * it is certain that it isn't stored. So a next try sends the same.
 */
export class EntryLock {
  private readonly locked = signal(false);
  readonly isLocked = this.locked.asReadonly();

  async during<Reply>(write: () => Promise<Reply>): Promise<Reply> {
    this.locked.set(true);
    try {
      return await write();
    } catch (failure) {
      this.locked.set(isUnclear(failure));
      throw failure;
    }
  }
}
