import { inject, Injectable, type WritableSignal } from '@angular/core';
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

  /** The sources of a lead, which the lead-management service keeps. A failure gives none. */
  async leadSources(): Promise<string[]> {
    try {
      const request = { APP_NAME: 'ZIVAV', MASTER_NAME: 'LEAD_SOURCE_SYSTEM' };
      const { DATA } = await this.http.postMethodLeadMgmt<{ DATA: MasterRow[] }>(request);
      return DATA.map((row) => row.VALUE);
    } catch (failure) {
      console.warn('The sources of lead could not be loaded', failure);
      return [];
    }
  }

  /** Loads lists by category, one after the other; those behind one that gives nothing are not asked for. */
  async fillInTurn(lists: Record<string, WritableSignal<string[]>>): Promise<void> {
    for (const [category, list] of Object.entries(lists)) {
      const options = await this.options(category);
      if (!options.length) return;
      list.set(options);
    }
  }
}
