import { inject, Injectable } from '@angular/core';
import { DevicePosition } from '../../device/device-position';
import { fileNameOf } from '../../files/file-names';
import { answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { paramValueLists } from '../../requests/param-value';
import { asItCame, list } from '../../requests/reader';
import { type ApiResponse, isRefusal } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { distinctStamp } from '../../values/dates';
import { UnsentFiles } from '../../views/unsent-files';
import { Changes } from '../../writes/changes';
import { type Write, Writes } from '../../writes/writes';
import type { LeadInfo } from '../leads/lead';
import { Leads } from '../leads/leads';
import { comment, type CommentDetails, type CommentRecord, isSameComment, linksOf } from './comment';

export type CommentFilter = Partial<
  Pick<
    CommentDetails,
    | 'BLOCK_ID'
    | 'COMMENT_TITLE'
    | 'COMMENT_BODY'
    | 'PAGE_TITLE'
    | 'COMMNENTED_BY'
    | 'COMMNENTED_BY_DESIGNATION'
    | 'COMMENT_TYPE'
  >
>;

interface NewComment {
  title: string;
  body: string;
  page: string;
  links?: string[];
  /** Further keys, after those of the customer and the site. */
  keys?: CommentDetails['KEYS'];
  /** The author's code. By default it is the lead's dealer code. */
  by?: string;
  /** Further tags, after those of the stage and the site type. */
  tags?: string[];
  /** Further members, and members that the feature fills in its own way. */
  more?: Partial<CommentDetails>;
}

interface NewDocument extends Omit<NewComment, 'links' | 'tags'> {
  link: string;
  /** The comment's `CREATE_TIMESTAMP`. No other document of the lead may have the same. */
  stamp: string;
}

/** Asks before a deletion that may hit two comments: the service finds them by author and second only. */
const alsoDeleted = ({ COMMENT_DETAILS: { COMMENT_BODY, ATTACHMENT_URL } }: CommentRecord) =>
  `"${fileNameOf(ATTACHMENT_URL[0] ?? '') || COMMENT_BODY}" was stored in the same second, and may be deleted too. Do you want to go on?`;

/** Reads and stores the comments on a lead. Its notes, queries and documents are all stored as comments. */
@Injectable({ providedIn: 'root' })
export class Comments {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly position = inject(DevicePosition);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);
  private readonly changes = inject(Changes);
  private readonly unsent = inject(UnsentFiles);

  /** Reads comments. Rejects when that fails, so an empty list means that none match the filter. */
  async findComments(filter: CommentFilter): Promise<CommentRecord[]> {
    const request = paramValueLists(filter);
    const reply = this.http.postMethodFrontLine(ApiEndpoints.getComment, request);
    const found = await answerOrNone(list(comment), reply);
    this.unsent.areRecorded(linksOf(found));
    return found;
  }

  newComment(lead: LeadInfo, given: NewComment): CommentRecord {
    const { title, body, page, links = [], keys = [], by, tags = [], more } = given;
    const now = more?.CREATE_TIMESTAMP ?? distinctStamp();
    return {
      COMMENT_DETAILS: {
        LOCATION: this.position.location,
        APP_ID: ApiEndpoints.appName,
        CREATE_TIMESTAMP: now,
        ATTACHMENT_URL: links,
        BLOCK_ID: lead.SITE_ID,
        COMMENT_BODY: body,
        COMMENT_TITLE: title,
        APP_VERSION: ApiEndpoints.appVersion,
        WEB_URL: '',
        COMMENT_TAG: [`#${lead.CURRENT_STAGE}`, `#${lead.SITE_TYPE}`, ...tags],
        COMMENT_TYPE: lead.CURRENT_STAGE,
        KEYS: [{ ID: lead.CUST_ID, TYPE: 'CUST_ID' }, { ID: lead.SITE_ID, TYPE: 'SITE_ID' }, ...keys],
        PEOPLE_TAG: [lead.AGENT_CODE, lead.CUST_ID, lead.CUSTOMER_NAME],
        COMMENT_ID: '1',
        PAGE_TITLE: page,
        COMMNENTED_BY: by ?? lead.AGENT_CODE,
        COMMENTED_BY_USER: this.user.fullName(),
        UPDATE_TIMESTAMP: now,
        ...more,
      },
    };
  }

  /**
   * Makes the comment for a file of a site's form. Its `body` is the kind of file, and also becomes a tag. It
   * names no author.
   */
  newDocument(lead: LeadInfo, { link, stamp, keys = [], more, ...given }: NewDocument): CommentRecord {
    return this.newComment(lead, {
      ...given,
      links: [link],
      tags: [`#${given.body}`],
      keys: [{ ID: lead.OWNER ?? '', TYPE: 'UPLOADED_BY' }, { ID: 'PENDING', TYPE: 'STATUS' }, ...keys],
      more: { CREATE_TIMESTAMP: stamp, UPDATE_TIMESTAMP: stamp, COMMENTED_BY_USER: undefined, ...more },
    });
  }

  /**
   * Stores a comment. Give a text a `kind`, by which a second try is recognized even if the text was changed.
   * With `seen`, as for a query before its hand-over, the lead must not have moved.
   */
  add(
    added: CommentRecord,
    {
      kind,
      seen,
      another,
      whenStored,
    }: { kind?: string; seen?: LeadInfo } & Pick<Write<unknown, unknown>, 'another' | 'whenStored'> = {},
  ): Promise<ApiResponse> {
    const { BLOCK_ID, COMMENT_BODY, ATTACHMENT_URL, WEB_URL, PAGE_TITLE } = added.COMMENT_DETAILS;
    const file = `file ${ATTACHMENT_URL.join(' ')}`;
    return this.writes.write(BLOCK_ID, {
      kind: kind ?? file,
      entries: { COMMENT_BODY, ATTACHMENT_URL, WEB_URL, PAGE_TITLE },
      another,
      // A file needn't wait for other writes about the lead, and they needn't wait for the file.
      queue: kind ? undefined : file,
      before: async () => seen && this.leads.stillWhere(seen, undefined, 'QUERIES'),
      send: (turn) => this.http.postMethodFrontLine(ApiEndpoints.addComment, added, turn),
      find: () => this.isStored(added),
      whenStored,
    });
  }

  /**
   * Deletes a document, which is the comment with its link. Rejects when the service refuses, and when the
   * lead is no longer where the user has `seen` it.
   */
  deleteDocument(SITE_ID: string, document: CommentRecord, seen?: LeadInfo): Promise<ApiResponse> {
    const { CREATE_TIMESTAMP: IMAGE_CREATION_TIME, COMMNENTED_BY } = asItCame(document.COMMENT_DETAILS);
    const request = { IMAGE_CREATION_TIME, SITE_ID, COMMNENTED_BY };
    const stamp = document.COMMENT_DETAILS.CREATE_TIMESTAMP;
    const deleting = this.writes.write<ApiResponse, unknown>(SITE_ID, {
      kind: `deletion ${IMAGE_CREATION_TIME}`,
      entries: request,
      before: async ({ ask }) => {
        const [comments] = await Promise.all([
          this.findComments({ BLOCK_ID: SITE_ID, COMMNENTED_BY }),
          seen && this.leads.stillWhere(seen),
        ]);
        const other = comments.find(
          (one) => one.COMMENT_DETAILS.CREATE_TIMESTAMP === stamp && !isSameComment(document, one),
        );
        if (other) await ask(alsoDeleted(other));
      },
      send: (turn) => this.http.putMethod(ApiEndpoints.deleteDesignDocument, request, turn),
      find: async () => !(await this.isStored(document)),
    });
    return deleting.catch((failure: unknown) => {
      // After a refusal the documents are read again, since a colleague may have deleted this one.
      if (isRefusal(failure)) this.changes.changed(SITE_ID);
      throw failure;
    });
  }

  private async isStored(wanted: CommentRecord): Promise<boolean> {
    const { BLOCK_ID, COMMENT_TITLE } = wanted.COMMENT_DETAILS;
    const found = await this.findComments({ BLOCK_ID, COMMENT_TITLE });
    return found.some((other) => isSameComment(wanted, other));
  }
}
