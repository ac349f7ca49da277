import { inject, Injectable } from '@angular/core';
import type { CommentRecord } from '@services/records/documents/comment';
import { Comments } from '@services/records/documents/comments';
import { ImageLists } from '@services/records/documents/image-lists';
import type { LeadImageEntry, LeadInfo } from '@services/records/leads/lead';
import { noneIfNotFound } from '@services/requests/answers';

export type DeskSite = Pick<LeadInfo, 'SITE_ID' | 'AGENT_CODE' | 'CREATED_BY'>;
export type DocumentFilter = Parameters<Comments['findComments']>[0];

export const OTHER_DOCUMENTS = { COMMENT_TITLE: 'DC_DOCUMENTS', COMMENT_BODY: 'OTHER_DOCUMENTS' } as const;

/** Reads a site's files for a desk. Both methods reject when they get no answer. */
@Injectable({ providedIn: 'root' })
export class DeskFiles {
  private readonly lists = inject(ImageLists);
  private readonly comments = inject(Comments);

  /** Reads a picture list. A desk never repairs a damaged one, and shows only what can be read of it. */
  async getImages(site: DeskSite, IMAGE_EVENT_TYPE: string): Promise<LeadImageEntry[]> {
    const { SITE_ID, AGENT_CODE, CREATED_BY: USER_ID = '' } = site;
    const list = await this.lists
      .read({ SITE_ID, USER_ID, AGENT_CODE, IMAGE_EVENT_TYPE })
      .catch(noneIfNotFound);
    return Array.isArray(list) || list.state === 'unreadable' ? [] : (list.entries ?? []);
  }

  getDocumentImg(site: DeskSite, filter: DocumentFilter): Promise<CommentRecord[]> {
    return this.comments.findComments({ BLOCK_ID: site.SITE_ID, ...filter });
  }
}
