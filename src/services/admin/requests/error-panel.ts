import { inject, Injectable, signal, type WritableSignal } from '@angular/core';
import type { MessageBlock } from '../../feedback/dialog';
import { Dialogs } from '../../feedback/dialogs';
import { AlreadyTold } from '../../feedback/toasts';
import { describeFailure, failureText } from '../../requests/replies';
import type { Held } from '../../values/held';
import { OpenViews } from '../../views/open-views';
import { Overlays } from '../../views/overlays';

/** What else has failed for the same cause while its alert is open. The key names the cause. */
@Injectable({ providedIn: 'root' })
class AlsoFailed extends Map<string, WritableSignal<string[]>> {}

/** Shows what has failed, and why: the service's reason, or else what kind of failure it was. */
@Injectable({ providedIn: 'root' })
export class ErrorPanel {
  static readonly isOfEachView = true;

  private readonly dialogs = inject(Dialogs);
  private readonly overlays = inject(Overlays);
  private readonly views = inject(OpenViews);
  private readonly alsoFailed = inject(AlsoFailed);

  /** The panel of the view that is working on this site, for a request that knows nothing but the site. */
  of(siteId: Held): ErrorPanel {
    return siteId ? this.views.workingOn(siteId).get(ErrorPanel) : this;
  }

  /**
   * Shows a failure, unless the user has read it already. Failures with one cause share an alert, since
   * without a network all reads of a screen fail together.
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

  /** Shows a failure, and ends the step with `AlreadyTold`. */
  reject(failure: unknown, title?: string): never {
    void this.show(failure, title);
    throw new AlreadyTold(title ?? 'The request failed', { cause: failure });
  }
}
