import { inject } from '@angular/core';
import { FinishTypes } from '@components/design/finish-types';
import type { LeadInfo } from '@services/records/leads/lead';
import { answerOrNone, single } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { Lookup } from '@services/requests/lookup';
import { MasterData, type MasterRow, option } from '@services/requests/master-data';
import { list, record } from '@services/requests/reader';

const schemes = record({ SCHEME_1: list(option), SCHEME_2: list(option) });

const valuesOf = (rows: MasterRow[]) => rows.map((row) => row.VALUE);

/** The lists to choose from in the booking form. */
export class BookingOptions {
  private readonly masterData = inject(MasterData);
  private readonly http = inject(HttpHelper);

  readonly lookup = new Lookup<Record<'projectTypes' | 'catalogues' | 'scheme1' | 'scheme2', string[]>>();
  readonly finishTypes = new FinishTypes();
  readonly typeOfOrderList = ['Standard', 'Non-Standard'];

  async getDropdownList(lead: LeadInfo): Promise<void> {
    await this.lookup.renew(async () => {
      const [projectTypes, catalogues, [offered = schemes.blank()]] = await Promise.all([
        this.masterData.masterList('PROJECT_TYPE'),
        this.masterData.masterList('TYPE_OF_CATALOGUE'),
        answerOrNone(single(schemes), this.http.getMethod(ApiEndpoints.getDropDown('SCHEME', {}))),
        this.finishTypes.getFinishTypeList(lead.PROJECT_TYPE),
      ]);
      return {
        projectTypes: valuesOf(projectTypes),
        catalogues: valuesOf(catalogues),
        scheme1: offered.SCHEME_1,
        scheme2: offered.SCHEME_2,
      };
    });
  }
}
