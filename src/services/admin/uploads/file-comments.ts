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

/** Comments are what ties a stored file to its site or its carpenter. Both operations reject as `olderRequest` does. */
@Injectable({ providedIn: 'root' })
export class FileComments {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly api = inject(LoginApiProvider);
  private readonly storage = inject(DeviceStorage);
  private readonly unsent = inject(UnsentFiles);

  /** One read, as for a gate or a thread. A screen that lists files holds a `FileList`. */
  async find(filter: CommentFilter, options?: RequestOptions): Promise<CommentRecord[]> {
    const answer = { ...options, mayBeNone: true, answer: list(comment) };
    const found = await this.request(this.api.getCOmmentsNow, commentQuery(filter), answer);
    this.unsent.areRecorded(linksOf(found));
    return found;
  }

  /** A failure is told. */
  async record(
    link: string,
    filed: FileComment,
    { noPosition = '', whenStored, ...options }: Recording = {},
  ): Promise<void> {
    // The field app deletes a file by its stamp.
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
    // A file rests on nothing, and nothing rests on it.
    await this.add(record, { failure: 'Comments sending failed !', ...options }, { queue: link, whenStored });
  }

  /** Stores a comment as it is. Its stamp tells it from another of the same text. */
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
      record: { COMMENT_BODY, ATTACHMENT_URL },
      ...more,
      bodyOf: () => record,
      find,
    };
    await this.store(BLOCK_ID, write, options);
  }
}
