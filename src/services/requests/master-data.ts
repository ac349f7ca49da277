import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from './api-endpoints';
import { HttpHelper } from './http-helper';
import { rows } from './replies';

export interface MasterRow {
  ID?: string | number;
  VALUE: string;
}

/** The lists behind the drop-downs. */
@Injectable({ providedIn: 'root' })
export class MasterData {
  private readonly http = inject(HttpHelper);

  async masterList<Row extends object = MasterRow>(
    category: string,
    subCategoryType?: string,
    value?: string,
  ): Promise<Row[]> {
    return rows(
      await this.http.getMethod<Row[]>(ApiEndpoints.getDropDown(category, { subCategoryType, value })),
    );
  }

  /** The texts of a list, for a select. A list that can't be loaded offers nothing, and the screen goes on. */
  async options(category: string, subCategoryType?: string): Promise<string[]> {
    try {
      return (await this.masterList(category, subCategoryType)).map((row) => row.VALUE);
    } catch (failure) {
      console.warn(`The list ${category} could not be loaded`, failure);
      return [];
    }
  }
}
