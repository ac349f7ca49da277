import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import type { OpenPath } from '../../requests/paths';
import { type Kind, list, needed, optional, record, text } from '../../requests/reader';
import type { LeadInfo } from '../leads/lead';

const packingList = record({ soNumber: text, siteID: optional(text), pdfLink: needed(text) });
const miscPackingGroup = record({ miscId: text, packingList: optional(list(packingList)) });

export interface PackingRow {
  text: string;
  link: string;
}

/** Reads the packing lists of a site as lines to show. The loader shows meanwhile. */
@Injectable({ providedIn: 'root' })
export class PackingLists {
  private readonly http = inject(HttpHelper);
  private readonly loader = inject(Loader);

  async getPackingImg(lead: LeadInfo): Promise<PackingRow[]> {
    const documents = await this.packingRows(packingList, ApiEndpoints.packingList, lead);
    return documents.map(({ soNumber, siteID, pdfLink }) => ({
      text: soNumber ? `So No-${soNumber}` : `Site ID-${siteID || lead.SITE_ID}`,
      link: pdfLink,
    }));
  }

  /** Reads the packing lists of the site's misc orders, grouped by order. */
  async getGroupByPackingImg(lead: LeadInfo): Promise<{ text: string; parts?: PackingRow[] }[]> {
    const orders = await this.packingRows(miscPackingGroup, ApiEndpoints.groupByPackingList, lead);
    return orders.map(({ miscId, packingList: parts }) => ({
      text: `Misc Id-${miscId}`,
      parts: parts?.map(({ soNumber, pdfLink }) => ({ text: `So No-${soNumber}`, link: pdfLink })),
    }));
  }

  private async packingRows<Row>(row: Kind<Row>, path: OpenPath, lead: LeadInfo): Promise<Row[]> {
    const request = { SITE_APP_ID: lead.SITE_ID, CRM_LEAD_NUMBER: lead.CRM_LEAD_NUMBER };
    const reply = await this.loader.during(this.http.postMethod(path, request));
    return list(row).read(reply?.DATA) ?? [];
  }
}
