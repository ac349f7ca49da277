import { inject } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { Lookup } from '@services/requests/lookup';

/**
 * A `Lookup` that also tells its failure in a toast. That speaks of loading, as it can follow a toast that
 * says "saved". Create it where `inject` works.
 */
export class ToldLookup<Value> extends Lookup<Value> {
  private readonly toasts = inject(Toasts);

  override renew(
    read: () => Promise<Value>,
    failed = (failure: unknown) => this.toasts.showFailure(failure, 'Not everything here could be loaded.'),
  ): Promise<Value | undefined> {
    return super.renew(read, failed);
  }
}
