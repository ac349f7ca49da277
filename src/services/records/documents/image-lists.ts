import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted, type ApiResponse } from '../../requests/replies';
import type { LeadImageEntry } from '../leads/lead';
import { parseImageList, type StoredImageList } from './stored-image-list';

/** Names one of a lead's lists of pictures and files. */
export interface LeadImageList {
  SITE_ID: string;
  USER_ID: string;
  AGENT_CODE: string;
  IMAGE_EVENT_TYPE: string;
}

/** Both operations reject when they are refused. */
@Injectable({ providedIn: 'root' })
export class ImageLists {
  private readonly http = inject(HttpHelper);

  async read(list: LeadImageList): Promise<StoredImageList> {
    const reply = accepted(await this.http.putMethod<string>(ApiEndpoints.imageUpload, list));
    // Taken for an empty list, such a reply would have the next upload wipe the stored one.
    if (reply.USER_DATA === undefined) throw new Error('The reply holds no list');
    return parseImageList(reply.USER_DATA);
  }

  /** Replaces the stored list: whatever isn't sent is gone. */
  async write(list: LeadImageList, IMAGE_DATA: readonly LeadImageEntry[]): Promise<ApiResponse> {
    return accepted(await this.http.postMethod(ApiEndpoints.imageUpload, { ...list, IMAGE_DATA }));
  }
}
