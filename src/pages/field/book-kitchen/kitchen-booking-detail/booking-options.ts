import { inject, signal } from '@angular/core';
import { FinishTypes } from '@components/design/finish-types';
import type { LeadInfo } from '@services/records/leads/lead';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { Lookup } from '@services/requests/lookup';
import { MasterData, type MasterRow } from '@services/requests/master-data';
import { rows } from '@services/requests/replies';

const valuesOf = (list: MasterRow[] = []) => rows({ USER_DATA: list }).map((row) => row.VALUE);

/** The lists of the booking form. */
export class BookingOptions {
  private readonly masterData = inject(MasterData);
  private readonly http = inject(HttpHelper);

  readonly lookup = new Lookup<void>();
  readonly projectTypeList = signal<string[]>([]);
  readonly typeOfCatelogueList = signal<string[]>([]);
  readonly finishTypes = new FinishTypes();
  readonly scheme1List = signal<string[]>([]);
  readonly scheme2List = signal<string[]>([]);
  readonly typeOfOrderList = ['Standard', 'Non-Standard'];

  /** One after the other. After a failure the rest keep what they had. */
  getDropdownList(lead: LeadInfo): Promise<void> {
    return this.lookup.load(async () => {
      this.projectTypeList.set(valuesOf(await this.masterData.masterList('PROJECT_TYPE')));
      this.typeOfCatelogueList.set(valuesOf(await this.masterData.masterList('TYPE_OF_CATALOGUE')));
      await this.finishTypes.getFinishTypeList(lead.PROJECT_TYPE);
      const { USER_DATA: schemes } = await this.http.getMethod<
        Partial<Record<'SCHEME_1' | 'SCHEME_2', MasterRow[]>>
      >(ApiEndpoints.getDropDown('SCHEME', {}));
      this.scheme1List.set(valuesOf(schemes?.SCHEME_1));
      this.scheme2List.set(valuesOf(schemes?.SCHEME_2));
    });
  }
}
