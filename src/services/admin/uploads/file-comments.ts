import { inject, Injectable } from '@angular/core';
import { DeviceStorage } from '../../device/device-storage';
import { comment, type CommentRecord, linksOf } from '../../records/documents/comment';
import type { CommentFilter } from '../../records/documents/comments';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { list } from '../../requests/reader';
import { environment } from '../../settings/environment';
import { distinctStamp } from '../../values/dates';
import { UnsentFiles } from '../../views/unsent-files';
import { type OlderRecord, olderRequest, olderWrite, type RequestOptions } from '../requests/older-request';
import type { FileComment } from './file-comment';
import { commentQuery } from './uploaded-file';

export interface Recording
  extends Pick<RequestOptions, 'loader' | 'needs'>, Pick<OlderRecord<unknown>, 'whenStored'> {
  /** The `LOCATION` when the device's position is unknown: "" unless given. */
  noPosition?: string;
}

/**
 * Reads and writes comments, which tie a stored file to its site or its carpenter. Each operation rejects as
 * `olderRequest` does.
 */
@Injectable({ providedIn: 'root' })
export class FileComments {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly api = inject(LoginApiProvider);
  private readonly storage = inject(DeviceStorage);
  private readonly unsent = inject(UnsentFiles);

  /** Reads comments once, such as for a check. A screen that lists files uses a `FileList` instead. */
  async find(filter: CommentFilter, options?: RequestOptions): Promise<CommentRecord[]> {
    const answer = { ...options, mayBeNone: true, answer: list(comment) };
    const found = await this.request(this.api.getCOmmentsNow, commentQuery(filter), answer);
    this.unsent.areRecorded(linksOf(found));
    return found;
  }

  /** Writes the comment that records a stored file. If that fails, it shows an alert and rejects. */
  async record(
    link: string,
    filed: FileComment,
    { noPosition = '', whenStored, ...options }: Recording = {},
  ): Promise<void> {
    // The field app finds a file to delete by this time stamp, so no two files may have the same.
    const now = distinctStamp();
    const record: CommentRecord = {
      COMMENT_DETAILS: {
        LOCATION: (await this.storage.get('GEOLOCATION')) ?? noPosition,
        APP_ID: environment.APP_NAME,
        APP_VERSION: environment.APP_VERSION,
        CREATE_TIMESTAMP: now,
        UPDATE_TIMESTAMP: now,
        ATTACHMENT_URL: [link],
        WEB_URL: '',
        COMMENT_ID: '1',
        ...filed,
      },
    };
    // This comment doesn't depend on other writes about the site, so it needn't wait for them.
    await this.add(record, { failure: 'Comments sending failed !', ...options }, { queue: link, whenStored });
  }

  /** Stores a comment as it is. After a lost reply it is found by its text and its time stamp. */
  async add(
    record: CommentRecord,
    options: RequestOptions,
    more: Pick<OlderRecord<unknown>, 'before' | 'another' | 'queue' | 'whenStored'>,
  ): Promise<void> {
    const { BLOCK_ID, COMMENT_TITLE, COMMENT_BODY, PAGE_TITLE, ATTACHMENT_URL, CREATE_TIMESTAMP } =
      record.COMMENT_DETAILS;
    const find = async () => {
      const stored = await this.find({ BLOCK_ID, COMMENT_TITLE });
      const isOurs = ({ COMMENT_DETAILS: details }: CommentRecord) =>
        details.CREATE_TIMESTAMP === CREATE_TIMESTAMP && details.COMMENT_BODY === COMMENT_BODY;
      return stored.some(isOurs);
    };
    const write = {
      kind: `comment ${PAGE_TITLE} ${ATTACHMENT_URL.join()}`,
      operation: this.api.addSiteNow,
      entries: { COMMENT_BODY, ATTACHMENT_URL },
      ...more,
      bodyOf: () => record,
      find,
    };
    await this.store(BLOCK_ID, write, options);
  }
}
