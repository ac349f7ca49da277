import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import type { Kind } from '../../requests/reader';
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

/** Anything else than a text is no list. Taken for an empty one, it would have the next upload wipe what is stored. */
const storedText: Kind<string> = { read: (value) => (typeof value === 'string' ? value : undefined) };

/** Both operations reject when they are refused. */
@Injectable({ providedIn: 'root' })
export class ImageLists {
  private readonly http = inject(HttpHelper);

  async read(list: LeadImageList): Promise<StoredImageList> {
    const reply = await this.http.putMethod(ApiEndpoints.imageUpload, list);
    return parseImageList(answerOf(storedText)(reply));
  }

  /** Replaces the stored list: whatever isn't sent is gone. */
  async write(list: LeadImageList, IMAGE_DATA: readonly LeadImageEntry[]): Promise<ApiResponse> {
    return accepted(await this.http.postMethod(ApiEndpoints.imageUpload, { ...list, IMAGE_DATA }));
  }
}
