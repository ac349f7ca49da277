import { inject, Injectable } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { decodedName, fileNameOf } from '@services/files/file-names';
import { PackingLists } from '@services/records/dispatch/packing-lists';
import { Comments } from '@services/records/documents/comments';
import { imageEntries } from '@services/records/documents/stored-image-list';
import type { LeadImageEntry, LeadInfo, Stage } from '@services/records/leads/lead';
import { answerOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { byName, list, record } from '@services/requests/reader';
import { noneIfRefused } from '@services/requests/replies';

/** The groups of a lead's documents. One with `opens` is only a link to the screen that has its documents. */
export const documentsArray = [
  { id: 'LEAD_CREATION', title: 'Capture Reference Images' },
  { id: 'SITE_VISIT', title: 'Site Measurement Images' },
  { id: 'SITE_VISIT_KRF', title: 'KRF Document' },
  { id: 'DESIGN', title: 'Documents', opens: 'LeadDesignsPage' },
  { id: 'SITE_READINESS', title: 'Site Readiness' },
  { id: 'PACKING_LIST', title: 'Packing List' },
  { id: 'MISC_PACKING_LIST', title: 'Misc Packing List' },
  { id: 'MISC_DOCUMENTS', title: 'Misc Documents' },
  { id: 'SITE_CLOSURE', title: 'Site Closure Images', opens: 'ClosureImagesPage' },
  { id: 'SITE_UPLOAD', title: 'Site Closure Documents', opens: 'ClosureDocumentsPage' },
] as const;

export type GroupId = (typeof documentsArray)[number]['id'];

/** A line with a download, or the heading of such lines. */
interface DocumentRow {
  text: string;
  link?: string;
  parts?: DocumentRow[];
}

export interface GroupContent {
  pictures?: LeadImageEntry[];
  rows?: DocumentRow[];
}

/** The lead's picture lists, as they are sent: each part holds one group's list, under its id. */
const pictureLists = list(byName(list(record({ IMAGE_DATA: imageEntries }))));

type Contents = Partial<Record<GroupId, GroupContent>>;

/** One request, and the groups that it fills. */
export interface DocumentSource {
  groups: GroupId[];
  read: () => Promise<Contents>;
}

/** The stages before manufacturing, in which a lead has no documents but those in its picture lists. */
// prettier-ignore
const stageList: Stage[] = [
  'LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN', 'D&O_APPROVAL', 'HO_TECH_CHECK', 'ORDER_LOGGING',
];

const sourceOf = (group: GroupId, lines: () => Promise<DocumentRow[]>): DocumentSource => ({
  groups: [group],
  read: async () => ({ [group]: { rows: await lines() } }),
});

@Injectable({ providedIn: 'root' })
export class DocumentGroups {
  private readonly http = inject(HttpHelper);
  private readonly comments = inject(Comments);
  private readonly packingLists = inject(PackingLists);
  private readonly loader = inject(Loader);

  /** The requests that can find something at the lead's stage. */
  sourcesOf(lead: LeadInfo): DocumentSource[] {
    const sources: DocumentSource[] = [];
    if (!stageList.includes(lead.CURRENT_STAGE)) {
      sources.push(sourceOf('SITE_READINESS', () => this.getSiteReadinessImg(lead)));
      if (lead.CURRENT_STAGE !== 'ORDER_LOG') {
        sources.push(
          sourceOf('PACKING_LIST', () => this.packingLists.getPackingImg(lead)),
          sourceOf('MISC_DOCUMENTS', () => this.getEvidenceImg(lead)),
          sourceOf('MISC_PACKING_LIST', () => this.packingLists.getGroupByPackingImg(lead)),
        );
      }
    }
    return [
      ...sources,
      { groups: ['LEAD_CREATION', 'SITE_VISIT', 'SITE_VISIT_KRF'], read: () => this.getDocumentImg(lead) },
    ];
  }

  private async getDocumentImg({ SITE_ID, CREATED_BY, AGENT_CODE }: LeadInfo): Promise<Contents> {
    const request = { SITE_ID, USER_ID: CREATED_BY, AGENT_CODE };
    const lists = await this.loader
      .during(this.http.postMethod(ApiEndpoints.getImageHistory, request))
      .then(answerOf(pictureLists))
      .catch(noneIfRefused);
    const entries = (id: GroupId) => lists.flatMap((list) => list[id]?.[0]?.IMAGE_DATA ?? []);
    const krf = entries('SITE_VISIT_KRF').map(({ IMAGE_CAPTION, IMAGE_PATH }) => ({
      text: decodedName(IMAGE_CAPTION),
      link: IMAGE_PATH,
    }));
    return {
      LEAD_CREATION: { pictures: entries('LEAD_CREATION') },
      SITE_VISIT: { pictures: entries('SITE_VISIT') },
      SITE_VISIT_KRF: { rows: krf },
    };
  }

  private getSiteReadinessImg(lead: LeadInfo): Promise<DocumentRow[]> {
    return this.firstLinks(lead, 'SITE_READINESS_DOCUMENT', lead.PROJECT_TYPE);
  }

  private getEvidenceImg(lead: LeadInfo): Promise<DocumentRow[]> {
    return this.firstLinks(lead, 'MISC_DOCUMENTS', 'MISC_ORDER_IMAGE');
  }

  private async firstLinks(lead: LeadInfo, COMMENT_TITLE: string, COMMENT_BODY: string) {
    const found = await this.comments
      .findComments({ BLOCK_ID: lead.SITE_ID, COMMENT_TITLE, COMMENT_BODY })
      .catch(noneIfRefused);
    return found
      .flatMap(({ COMMENT_DETAILS }) => COMMENT_DETAILS.ATTACHMENT_URL.slice(0, 1))
      .map((link) => ({ text: fileNameOf(link), link }));
  }
}
