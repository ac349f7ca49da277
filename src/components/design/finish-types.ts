import { inject, signal } from '@angular/core';
import { MasterData, type Options } from '@services/requests/master-data';

/** Whether the finish is "Others", which asks for the customer's own words. */
export const isOthers = (finishType: string) => finishType.trim().toLowerCase() === 'others';

/** The finishes for a project type. Create it in the screen's class and hand it to `<app-finish-type>`. */
export class FinishTypes {
  private readonly masterData = inject(MasterData);

  readonly finishTypeList = signal<Options>([]);

  getFinishTypeList(projectType = ''): Promise<void> {
    return this.masterData.fill({ TYPE_OF_FINISH: this.finishTypeList }, projectType.toUpperCase());
  }
}
