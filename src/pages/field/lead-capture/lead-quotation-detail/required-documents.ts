import { computed, inject } from '@angular/core';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { Toasts } from '@services/feedback/toasts';
import type { DesignProject } from '@services/records/design/design-project';
import { Comments } from '@services/records/documents/comments';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';

const INCOMPLETE = 'Please Upload All Mandatory Documents!';

const DOCUMENT_MISSING = {
  'ISM Copy': 'Please Upload ISM Copy!',
  'Final Measurement Copy': 'Please Upload Final Measurement Documents!',
  'Site Photos': 'Please Upload Site Photos!',
};

/**
 * The documents that each designation must have on file, in the order in which they are asked for. Other
 * designations can't complete a lead.
 */
const REQUIRED: Record<string, { design: boolean; kinds: (keyof typeof DOCUMENT_MISSING)[] }> = {
  ZOREZ_DESIGNER: { design: true, kinds: ['ISM Copy', 'Final Measurement Copy', 'Site Photos'] },
  OLD_ZAZA_DESIGNER: { design: true, kinds: [] },
  RM: { design: false, kinds: ['Site Photos'] },
};

/** Says which document is missing first, or gives an empty text if none is. */
export function firstMissing(
  designation: string,
  isActiveProject: boolean,
  uploaded: readonly string[],
): string {
  const required = REQUIRED[designation];
  if (!required) return INCOMPLETE;
  if (required.design && !isActiveProject) return 'No project finalized yet!';
  const kind = required.kinds.find((one) => !uploaded.includes(one));
  return kind ? DOCUMENT_MISSING[kind] : '';
}

/** Whether a lead has the finalized design and the design-centre documents that the signed-in user needs. */
export class RequiredDocuments {
  private readonly finalized = inject(FinalizedProjects);
  private readonly comments = inject(Comments);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);

  readonly lookup = new Lookup<{ project?: DesignProject; missing: string }>();
  readonly finalizedProjInfo = computed(() => this.lookup.shown()?.project);
  readonly docErrorMessage = computed(() => this.lookup.shown()?.missing);
  readonly isDocumentUploaded = computed(() => this.docErrorMessage() === '');

  async checkActiveProjectStatus(siteId: string, sourceOfLead: string | undefined): Promise<void> {
    await this.lookup.renew(async () => {
      const project = await this.findProject(siteId, sourceOfLead);
      return { project, missing: await this.checkDCDocumentUploaded(siteId, !!project) };
    });
  }

  private async findProject(siteId: string, sourceOfLead?: string): Promise<DesignProject | undefined> {
    try {
      const { project } = await this.finalized.getFinalizedProjectInfo(siteId, sourceOfLead);
      return project?.id ? project : undefined;
    } catch (failure) {
      this.toasts.showToast(
        'Unexpected errror occured while fetching project details, please refresh site now.!!',
      );
      if (REQUIRED[this.user.DESIGNATION()]?.design) throw failure;
      return undefined;
    }
  }

  private async checkDCDocumentUploaded(BLOCK_ID: string, isActiveProject: boolean): Promise<string> {
    const designation = this.user.DESIGNATION();
    const documents = REQUIRED[designation]?.kinds.length
      ? await this.comments.findComments({ BLOCK_ID, COMMENT_TITLE: 'DC_DOCUMENTS' })
      : [];
    // The fourth key of an "other" document names its kind.
    const uploaded = documents.flatMap(({ COMMENT_DETAILS: { COMMENT_BODY, KEYS } }) =>
      COMMENT_BODY === 'OTHER_DOCUMENTS' ? (KEYS[3]?.ID ?? []) : [],
    );
    return firstMissing(designation, isActiveProject, uploaded);
  }
}
