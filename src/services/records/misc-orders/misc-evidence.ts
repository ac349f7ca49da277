import { inject, Injectable } from '@angular/core';
import { distinctName } from '../../files/file-names';
import { UploadLog } from '../../files/upload-log';
import { type StoredFile, type UploadOptions, Uploads } from '../../files/uploads';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { type ApiResponse } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { today } from '../../values/dates';
import { Writes } from '../../writes/writes';
import type { CommentRecord } from '../documents/comment';
import { Comments } from '../documents/comments';
import type { LeadInfo } from '../leads/lead';
import { isEvidenceOf, MISC_EVIDENCE } from './misc-order';

interface EvidenceUpload extends Pick<UploadOptions, 'siteId' | 'again' | 'form'> {
  /** Gives the name under which the file is stored. */
  named?: (fileName: string) => string;
  stored: (link: string, file: File) => unknown;
}

export const documentsAdded = (count: number) =>
  `${count} ${count > 1 ? "Document's" : 'Document'} Added Successfully.`;

/** Reads and stores the files that show what is wrong with an order. They are comments on its lead. */
@Injectable({ providedIn: 'root' })
export class MiscEvidence {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly comments = inject(Comments);
  private readonly uploads = inject(Uploads);
  private readonly log = inject(UploadLog);
  private readonly user = inject(UserService);
  private readonly writes = inject(Writes);

  async ofOrder(siteId: string, orderId: number): Promise<CommentRecord[]> {
    const ofSite = await this.comments.findComments({ BLOCK_ID: siteId, ...MISC_EVIDENCE });
    return ofSite.filter((comment) => isEvidenceOf(comment, orderId));
  }

  /** Uploads files without changing them, and gives those that arrived. A toast has told of the others. */
  uploadFiles(
    files: readonly File[],
    { named = distinctName, stored, ...options }: EvidenceUpload,
  ): Promise<StoredFile[]> {
    return this.uploads.uploadFiles(files, {
      ...options,
      fileLoc: ({ name }) => `${this.user.USERNAME()}/${today()}/${named(name)}`,
      stored: (file) => {
        this.log.vazuzIruzoz(file);
        return stored(file.assetUrl, file.file);
      },
    });
  }

  /**
   * Stores all files of a new order in one record, also when its lead has moved meanwhile. Unlike the record
   * of a file that is added later, it goes to the main service.
   */
  addCommentMiscDoc(lead: LeadInfo, orderId: number, links: string[]): Promise<ApiResponse> {
    const record = this.record(lead, orderId, links);
    return this.writes.write(lead.SITE_ID, {
      kind: `evidence of misc order ${orderId}`,
      entries: record,
      queue: `evidence of misc order ${orderId}`,
      send: (turn) => this.http.postMethod(ApiEndpoints.addCommentMiscDoc, record, turn),
      find: async () => {
        const filed = (await this.ofOrder(lead.SITE_ID, orderId)).flatMap(
          ({ COMMENT_DETAILS }) => COMMENT_DETAILS.ATTACHMENT_URL,
        );
        return links.every((link) => filed.includes(link));
      },
    });
  }

  frontLineCall(
    lead: LeadInfo,
    orderId: number,
    link: string,
    whenStored: () => unknown,
  ): Promise<ApiResponse> {
    return this.comments.add(this.record(lead, orderId, [link]), { whenStored });
  }

  private record(lead: LeadInfo, orderId: number, links: string[]): CommentRecord {
    const userId = this.user.USERNAME();
    return this.comments.newComment(lead, {
      title: MISC_EVIDENCE.COMMENT_TITLE,
      body: MISC_EVIDENCE.COMMENT_BODY,
      page: 'MiscorderingdetailPage',
      links,
      by: userId,
      keys: [
        { ID: String(orderId), TYPE: 'MISC_ORDER_ID' },
        { ID: lead.AGENT_CODE, TYPE: 'UPLOADED_BY' },
        { ID: 'Pending', TYPE: 'STATUS' },
      ],
      more: {
        COMMENT_TAG: [`#${lead.CURRENT_STAGE}`, '#KITCHEN', `#${MISC_EVIDENCE.COMMENT_BODY}`],
        PEOPLE_TAG: [userId, lead.CUST_ID, lead.CUSTOMER_NAME],
        COMMENTED_BY_USER: undefined,
      },
    });
  }
}
