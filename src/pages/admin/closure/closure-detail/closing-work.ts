import { computed, inject } from '@angular/core';
import type { SiteDetail } from '@components/admin/detail/site-detail';
import { LastVisit } from '@components/admin/planner/last-visit';
import { expectedDateExist } from '@services/admin/closure/closure-date';
import type { Read } from '@services/admin/requests/read-chain';
import { stepsNamed } from '@services/admin/sites/site-history';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { FileComments } from '@services/admin/uploads/file-comments';
import { uploadedFileRows } from '@services/admin/uploads/uploaded-file';
import {
  ALL_DOCUMENTS,
  ALL_IMAGES,
  FORM_STEPS,
  missingImages,
  QC_CHECKLIST,
} from '@services/records/closure/closure';
import type { Progress } from './closing-gates';

/** Adds the visits, the images and the documents to the reads of a closure detail, and says what is done. */
export class ClosingWork {
  private readonly comments = inject(FileComments);

  readonly lastVisit: LastVisit;
  /** The kinds of images that are uploaded. */
  readonly images: Read<string[]>;
  /** The types of the uploaded documents. No check needs a later read, so the footer waits for this one. */
  readonly documents: Read<string[]>;

  readonly missingImages = computed(() => missingImages(this.images.value()));
  /** How many quality-check forms are stored. A site can have several. */
  readonly qualityChecks = computed(() => this.count('qc'));
  readonly progress = computed<Progress>(() => ({
    expectedDateExist: expectedDateExist(this.detail.rowsOf('SITE_CLOSURE'), this.detail.site()),
    JOB_COMPLETION_FORM_SUBMITTED: this.count('jobCompletion') > 0,
    IJC_FORM_SUBMITTED: this.count('jobCard') > 0,
    supervisorVisitPendingFlag: this.lastVisit.supervisorVisitPendingFlag(),
    hasImages: !this.missingImages().length,
    SITE_CLOSURE_DOCUMENT_QC: !!this.documents.value()?.includes(QC_CHECKLIST),
  }));

  constructor(private readonly detail: SiteDetail) {
    this.lastVisit = new LastVisit(detail, 'yyyy-MMM-dd');
    this.images = detail.readNext((site) => this.getSiteClosureImageComments(site));
    this.documents = detail.readNext((site) => this.getSiteClosureDocumentComments(site));
  }

  private count(form: keyof typeof FORM_STEPS): number {
    return stepsNamed(this.detail.rowsOf('SITE_CLOSURE'), FORM_STEPS[form]).length;
  }

  private async getSiteClosureImageComments({ SITE_ID: BLOCK_ID }: SiteRecord): Promise<string[]> {
    const look = { loader: 'Getting Images..', failure: 'Images fetching failed !' };
    const images = await this.comments.find({ BLOCK_ID, ...ALL_IMAGES }, look);
    return uploadedFileRows(images).map((image) => image.COMMENT_BODY);
  }

  private async getSiteClosureDocumentComments({ SITE_ID: BLOCK_ID }: SiteRecord): Promise<string[]> {
    const look = { loader: 'Getting Document..', failure: 'Document fetching failed !' };
    const documents = await this.comments.find({ BLOCK_ID, ...ALL_DOCUMENTS }, look);
    return uploadedFileRows(documents).map((document) => document.COMMNENTED_DOCUMENT_TYPE);
  }
}
