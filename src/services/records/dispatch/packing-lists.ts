import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import type { LeadInfo } from '../leads/lead';

interface PackingListDocument {
  soNumber: string;
  siteID?: string;
  pdfLink: string;
}

interface MiscPackingGroup {
  miscId: string;
  packingList?: Omit<PackingListDocument, 'siteID'>[];
}

export interface PackingRow {
  text: string;
  link: string;
}

/** The packing lists of a site, as lines to show. They load under the loader. */
@Injectable({ providedIn: 'root' })
export class PackingLists {
  private readonly http = inject(HttpHelper);
  private readonly loader = inject(Loader);

  async getPackingImg(lead: LeadInfo): Promise<PackingRow[]> {
    const documents = await this.packingRows<PackingListDocument>(ApiEndpoints.packingList, lead);
    return documents
      .filter(({ pdfLink }) => pdfLink)
      .map(({ soNumber, siteID, pdfLink }) => ({
        text: soNumber ? `So No-${soNumber}` : `Site ID-${siteID ?? lead.SITE_ID}`,
        link: pdfLink,
      }));
  }

  /** Those of its misc orders, by order. */
  async getGroupByPackingImg(lead: LeadInfo): Promise<{ text: string; parts?: PackingRow[] }[]> {
    const orders = await this.packingRows<MiscPackingGroup>(ApiEndpoints.groupByPackingList, lead);
    return orders.map(({ miscId, packingList }) => ({
      text: `Misc Id-${miscId}`,
      parts: packingList?.map(({ soNumber, pdfLink }) => ({ text: `So No-${soNumber}`, link: pdfLink })),
    }));
  }

  private async packingRows<Row>(path: string, { SITE_ID, CRM_LEAD_NUMBER }: LeadInfo): Promise<Row[]> {
    const request = { SITE_APP_ID: SITE_ID, CRM_LEAD_NUMBER };
    const { DATA } = await this.loader.during(this.http.postMethod<unknown, { DATA?: Row[] }>(path, request));
    return Array.isArray(DATA) ? DATA.filter(Boolean) : [];
  }
}
