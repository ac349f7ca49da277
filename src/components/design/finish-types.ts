import { inject, signal } from '@angular/core';
import { MasterData, type Options } from '@services/requests/master-data';

/** The finish that asks for the customer's own words. */
export const isOthers = (finishType: string) => finishType.trim().toLowerCase() === 'others';

/** The finishes on offer for a project type. Create it in the screen's class and hand it to `<app-finish-type>`. */
export class FinishTypes {
  private readonly masterData = inject(MasterData);
  private readonly list = signal<Options>([]);

  readonly finishTypeList = this.list.asReadonly();

  /** Never rejects. A failure leaves an earlier list. */
  getFinishTypeList(projectType: string | undefined): Promise<void> {
    return this.take(this.masterData.options('TYPE_OF_FINISH', (projectType ?? '').toUpperCase()));
  }

  async retry(): Promise<void> {
    const { retry } = this.list();
    if (retry) await this.take(retry());
  }

  private async take(reading: Promise<Options>): Promise<void> {
    const options = await reading;
    if (!options.retry || !this.list().length) this.list.set(options);
  }
}
