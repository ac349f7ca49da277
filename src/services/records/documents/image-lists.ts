import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import type { Kind } from '../../requests/reader';
import { accepted, nonEmpty } from '../../requests/replies';
import { UnsentFiles } from '../../views/unsent-files';
import { Changes } from '../../writes/changes';
import { Writes } from '../../writes/writes';
import type { LeadImageEntry } from '../leads/lead';
import {
  afterChange,
  hasArrived,
  type ListChange,
  parseImageList,
  type StoredImageList,
} from './stored-image-list';

/** Names one of a lead's lists of pictures and files. */
export interface LeadImageList {
  SITE_ID: string;
  USER_ID: string;
  AGENT_CODE: string;
  IMAGE_EVENT_TYPE: string;
}

export const UNREADABLE = 'Invalid images uploaded.Please contact zivav team!';

/**
 * A stored list comes as a text. Any other reply counts as a failure, not as an empty list: then the next
 * upload would wipe the stored files.
 */
const storedText: Kind<string> = { read: (value) => (typeof value === 'string' ? value : undefined) };

/** Reads and changes a lead's lists of pictures and files. Both operations reject when they are refused. */
@Injectable({ providedIn: 'root' })
export class ImageLists {
  private readonly http = inject(HttpHelper);
  private readonly writes = inject(Writes);
  private readonly changes = inject(Changes);
  private readonly unsent = inject(UnsentFiles);

  async read(list: LeadImageList): Promise<StoredImageList> {
    const read = () => this.http.putMethod(ApiEndpoints.imageUpload, list);
    const stored = parseImageList(answerOf(storedText)(await this.changes.latest(list.SITE_ID, read)));
    if (stored.state === 'sound') this.unsent.areRecorded(stored.entries.map(({ IMAGE_PATH }) => IMAGE_PATH));
    return stored;
  }

  /**
   * Changes a list and gives its new entries. The service replaces the whole list, so the change is made to
   * the one that is stored by then. `read` is the list's name for reading, which can differ.
   */
  change(list: LeadImageList, read: LeadImageList, change: ListChange): Promise<readonly LeadImageEntry[]> {
    return this.writes.write<readonly LeadImageEntry[], LeadImageEntry[]>(list.SITE_ID, {
      kind: `list ${list.IMAGE_EVENT_TYPE}`,
      entries: [change.added?.map(({ IMAGE_PATH }) => IMAGE_PATH), change.removed?.IMAGE_PATH],
      another: 'replaces',
      before: async () => {
        const entries = afterChange(await this.read(read), change);
        return entries ?? this.changes.turnDown(UNREADABLE, list.SITE_ID);
      },
      send: async (turn, IMAGE_DATA) => {
        const body = { ...list, IMAGE_DATA };
        accepted(nonEmpty(await this.http.postMethod(ApiEndpoints.writeImages, body, turn)));
        return IMAGE_DATA;
      },
      find: async () => {
        const now = await this.read(read);
        return now.state === 'sound' && hasArrived(change, now.entries) ? now.entries : undefined;
      },
    });
  }
}
