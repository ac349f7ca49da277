import { inject, Injectable } from '@angular/core';
import { type CommentDetails, type CommentRecord, NOTES_PAGE } from '../../records/documents/comment';
import type { CommentFilter } from '../../records/documents/comments';
import { QUERY_KIND, type QueryStatusUpdate } from '../../records/queries/query';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { AdminUser } from '../../session/admin-user';
import { environment } from '../../settings/environment';
import { convertCurrentDate, writeDate } from '../../values/dates';
import { textOf } from '../../values/held';
import { NotificationLookups } from '../notifications/notification-lookups';
import { olderRequest, type RequestLook } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';
import { siteFileComment, type SiteFiling } from '../uploads/file-comment';
import { FileComments } from '../uploads/file-comments';

/** The notification that was sent about a query before the query itself is stored. */
type Announcement = Pick<CommentDetails, 'NOTIFICATION_ID' | 'NOTIFICATION_SENT_TO_DESIGNATION'>;

/** A query or note as it is stored: without its first apostrophe. */
export const commentText = (typed: string) => typed.replace("'", '');

const commentRow = ({ COMMENT_DETAILS: details }: CommentRecord) => ({
  BODY: details.COMMENT_BODY,
  DATE: writeDate(details.CREATE_TIMESTAMP, 'dd-MM-yyyy HH:mm:ss'),
  COMMENTED_BY: textOf(details.COMMNENTED_BY),
  /** The site's stage when the comment was written. */
  STAGE: details.COMMENT_TYPE,
  NOTIFICATION_ID: details.NOTIFICATION_ID,
  NOTIFICATION_SENT_TO_DESIGNATION: details.NOTIFICATION_SENT_TO_DESIGNATION,
});
export type CommentRow = ReturnType<typeof commentRow>;

/**
 * Reads and stores a site's queries and discussion notes. An operation that fails shows an alert and rejects;
 * only the read marks fail silently.
 */
@Injectable({ providedIn: 'root' })
export class SiteComments {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly comments = inject(FileComments);
  private readonly user = inject(AdminUser);
  private readonly notifications = inject(NotificationLookups);
  private readonly sites = inject(Sites);
  /** The notifications that are marked already: the thread, which is read after each write, doesn't tell. */
  private readonly markedRead = new Set<number>();

  queries({ SITE_ID }: SiteRecord): Promise<CommentRow[]> {
    const filter = { BLOCK_ID: String(SITE_ID), PAGE_TITLE: QUERY_KIND.PAGE_TITLE };
    return this.getComments(filter, { loader: 'Getting Queries...', failure: 'Comments fetching failed !' });
  }

  notes({ SITE_ID }: SiteRecord, author: string, look?: RequestLook): Promise<CommentRow[]> {
    const filter = { COMMNENTED_BY: author, BLOCK_ID: String(SITE_ID), PAGE_TITLE: NOTES_PAGE };
    return this.getComments(filter, {
      loader: 'Getting Discussion Notes...',
      failure: 'Discussion note fatching failed !',
      ...look,
    });
  }

  addQuery(site: SiteRecord, author: string, typed: string, announcement?: Announcement): Promise<unknown> {
    const { COMMENT_TITLE: title, PAGE_TITLE: page } = QUERY_KIND;
    const query = this.comment(site, author, typed, { title, page, tags: ['QUERIES'] });
    return this.comments.add(
      { COMMENT_DETAILS: { ...query, ...announcement, ATTACHMENT_URL: [''], QUERY_STATUS: 'New' } },
      { loader: 'Sending Queries...', failure: 'Queries sending failed !' },
      // A query is about the site's present place, so it is turned down once the site has moved on.
      { before: () => this.sites.stillWhere(site, undefined, 'QUERIES') },
    );
  }

  addNote(site: SiteRecord, author: string, typed: string): Promise<unknown> {
    const note = this.comment(site, author, typed, { title: 'Test', page: NOTES_PAGE, tags: [] });
    return this.comments.add(
      { COMMENT_DETAILS: note },
      { loader: 'Sending Discussion Note...', failure: 'Discussion note sending failed !' },
      { another: 'repeats' },
    );
  }

  /** Marks all queries of a site as read, whoever they are for. */
  readComments({ SITE_ID }: SiteRecord): void {
    const { APP_NAME: APP_ID, APP_VERSION } = environment;
    const update: QueryStatusUpdate = {
      COMMENT_DETAILS: {
        APP_ID,
        APP_VERSION,
        BLOCK_ID: String(SITE_ID),
        ...QUERY_KIND,
        QUERY_STATUS: 'Read',
      },
    };
    this.request(this.api.updateQueryStatus, update).catch(() => undefined);
  }

  /** Marks as read the notifications of all queries that went to the user's designation, each only once. */
  readNotificationQuery(thread: CommentRow[]): void {
    for (const { NOTIFICATION_ID: id, NOTIFICATION_SENT_TO_DESIGNATION: to } of thread) {
      if (to === this.user.DESIGNATION() && id && !this.markedRead.has(Number(id)))
        void this.notifications
          .markRead(Number(id))
          .then((isMarked) => isMarked && this.markedRead.add(Number(id)));
    }
  }

  private async getComments(filter: CommentFilter, look: RequestLook): Promise<CommentRow[]> {
    return (await this.comments.find(filter, look)).map(commentRow);
  }

  private comment(
    site: SiteRecord,
    by: string,
    typed: string,
    filing: Pick<SiteFiling, 'title' | 'page' | 'tags'>,
  ): CommentDetails {
    const stamp = convertCurrentDate();
    return {
      ...siteFileComment(site, { ...filing, body: commentText(typed), by, keys: {} }),
      LOCATION: this.user.stored().GEOLOCATION,
      APP_ID: environment.APP_NAME,
      APP_VERSION: environment.APP_VERSION,
      CREATE_TIMESTAMP: stamp,
      UPDATE_TIMESTAMP: stamp,
      ATTACHMENT_URL: [],
      WEB_URL: '',
      COMMENT_ID: '1',
    };
  }
}
