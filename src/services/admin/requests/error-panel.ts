import { inject, Injectable, signal, type WritableSignal } from '@angular/core';
import type { MessageBlock } from '../../feedback/dialog';
import { Dialogs } from '../../feedback/dialogs';
import { AlreadyTold } from '../../feedback/toasts';
import { describeFailure, failureText } from '../../requests/replies';
import type { Held } from '../../values/held';
import { OpenViews } from '../../views/open-views';
import { Overlays } from '../../views/overlays';

/** By cause: what else has failed while its alert stands. */
@Injectable({ providedIn: 'root' })
class AlsoFailed extends Map<string, WritableSignal<string[]>> {}

/** Tells what failed, and why: the reason that the service gave, or else what kind of failure it was. */
@Injectable({ providedIn: 'root' })
export class ErrorPanel {
  static readonly isOfEachView = true;

  private readonly dialogs = inject(Dialogs);
  private readonly overlays = inject(Overlays);
  private readonly views = inject(OpenViews);
  private readonly alsoFailed = inject(AlsoFailed);

  /** For a request that knows its site at most: that of the view which it is made for. */
  of(siteId: Held): ErrorPanel {
    return siteId ? this.views.workingOn(siteId).get(ErrorPanel) : this;
  }

  /**
   * Says nothing of a failure that has been told. Failures of one cause share an alert: without a network, all reads
   * of a screen fail together.
   */
  async show(failure: unknown, title?: string): Promise<void> {
    if (failure instanceof AlreadyTold) return;
    const reason = describeFailure(failure);
    const key = `Failure: ${this.dialogs.about() ?? ''} ${reason}`;
    if (this.overlays.isStanding(key)) {
      if (title) this.alsoFailed.get(key)?.update((titles) => [...new Set([...titles, title])]);
      return;
    }

    const others = signal<string[]>([]);
    this.alsoFailed.set(key, others);
    const text = !title && failureText(failure) ? `ERROR : ${reason}` : reason;
    await this.dialogs.open({
      title,
      key,
      get message(): MessageBlock[] {
        const further = others().filter((other) => other !== title);
        return [...further.map((strong) => ({ strong })), { text }];
      },
      buttons: [{ text: 'OK' }],
      backdropDismiss: !!title,
    });
  }

  /** Shows it, and ends the step with `AlreadyTold`. */
  reject(failure: unknown, title?: string): never {
    void this.show(failure, title);
    throw new AlreadyTold(title ?? 'The request failed', { cause: failure });
  }
}
