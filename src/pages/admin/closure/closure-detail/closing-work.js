import { computed, inject } from '@angular/core';
import { LastVisit } from '@components/admin/planner/last-visit';
import { expectedDateExist } from '@services/admin/closure/closure-date';
import { hasStep } from '@services/admin/sites/site-history';
import { FileComments } from '@services/admin/uploads/file-comments';
import { uploadedFileRows } from '@services/admin/uploads/uploaded-file';
import { ALL_DOCUMENTS, ALL_IMAGES, FORM_STEPS, IMAGE_KINDS, QC_CHECKLIST, } from '@services/records/closure/closure';
/** Adds the visits, the images and the documents to the reads of a closure detail, and says what is done. */
export class ClosingWork {
    detail;
    comments = inject(FileComments);
    lastVisit = new LastVisit('yyyy-MMM-dd');
    visits;
    /** The kinds of which there is an image. */
    images;
    /** The types of which there is a document. The last read that a gate needs. */
    documents;
    missingImages = computed(() => IMAGE_KINDS.filter(({ value }) => !this.images.value()?.includes(value)).map(({ label }) => label));
    QC_FORM_SUBMITTED = computed(() => this.isSubmitted('qc'));
    progress = computed(() => ({
        expectedDateExist: expectedDateExist(this.detail.rowsOf('SITE_CLOSURE'), this.detail.site()),
        JOB_COMPLETION_FORM_SUBMITTED: this.isSubmitted('jobCompletion'),
        IJC_FORM_SUBMITTED: this.isSubmitted('jobCard'),
        supervisorVisitPendingFlag: this.lastVisit.supervisorVisitPendingFlag(),
        hasImages: !this.missingImages().length,
        SITE_CLOSURE_DOCUMENT_QC: !!this.documents.value()?.includes(QC_CHECKLIST),
    }));
    constructor(detail) {
        this.detail = detail;
        this.visits = detail.readNext((site) => this.lastVisit.read(site));
        this.images = detail.readNext((site) => this.getSiteClosureImageComments(site));
        this.documents = detail.readNext((site) => this.getSiteClosureDocumentComments(site));
    }
    isSubmitted(form) {
        return hasStep(this.detail.rowsOf('SITE_CLOSURE'), FORM_STEPS[form]);
    }
    async getSiteClosureImageComments({ SITE_ID: BLOCK_ID }) {
        const look = { loader: 'Getting Images..', failure: 'Images fetching failed !' };
        const images = await this.comments.find({ BLOCK_ID, ...ALL_IMAGES }, look);
        return uploadedFileRows(images).map((image) => image.COMMENT_BODY);
    }
    async getSiteClosureDocumentComments({ SITE_ID: BLOCK_ID }) {
        const look = { loader: 'Getting Document..', failure: 'Document fetching failed !' };
        const documents = await this.comments.find({ BLOCK_ID, ...ALL_DOCUMENTS }, look);
        return uploadedFileRows(documents).map((document) => document.COMMNENTED_DOCUMENT_TYPE);
    }
}
