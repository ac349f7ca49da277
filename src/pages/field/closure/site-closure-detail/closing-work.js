import { computed, inject, signal } from '@angular/core';
import { LastVisit } from '@components/planner/last-visit';
import { Toasts } from '@services/feedback/toasts';
import { onLateEvent, onScreenEnter } from '@services/navigation/screen-hooks';
import { ALL_DOCUMENTS, ALL_IMAGES, FORM_STEPS, IMAGE_KINDS, QC_CHECKLIST, } from '@services/records/closure/closure';
import { Comments } from '@services/records/documents/comments';
import { onLeadStored } from '@services/records/leads/lead-changes';
import { SiteHistory } from '@services/records/leads/site-history';
import { noneIfNotFound } from '@services/requests/answers';
import { allOf, Lookup } from '@services/requests/lookup';
import { MasterData } from '@services/requests/master-data';
import { followWrites } from '@services/writes/follow';
import { visitCheck } from './closing-rules';
/** What has been done towards a site's closure, read anew on every entry. Create it in the screen's class. */
export class ClosingWork {
    leadId;
    masterData = inject(MasterData);
    comments = inject(Comments);
    siteHistory = inject(SiteHistory);
    toasts = inject(Toasts);
    lastVisit = new LastVisit({ reason: true });
    siteVisitReason = new Lookup();
    /** It only grows: a form that was submitted stays so. */
    steps = signal([]);
    history = new Lookup();
    /** Both hold the kinds that are on file. */
    images = new Lookup();
    documents = new Lookup();
    visits = allOf(this.siteVisitReason, this.lastVisit.plans);
    beforeJobCard = allOf(this.history, this.images);
    missingImages = computed(() => IMAGE_KINDS.filter(({ value }) => !this.images.value()?.includes(value)).map(({ label }) => label));
    visitCheck = computed(() => {
        const [reasons, plans] = [this.siteVisitReason.value(), this.lastVisit.plans.value()];
        return reasons && plans && visitCheck(reasons, plans);
    });
    done = computed(() => ({
        jcfFormCompleted: this.steps().includes(FORM_STEPS.jobCompletion),
        ijcFormCompleted: this.steps().includes(FORM_STEPS.jobCard),
        qcFormCompleted: this.steps().includes(FORM_STEPS.qc),
        isClosureImageUploaded: !this.missingImages().length,
        areVisitsPlanned: !!this.visitCheck()?.isDone,
    }));
    isClosureDocumentUploaded = computed(() => !!this.documents.value()?.includes(QC_CHECKLIST));
    imagesNote = computed(() => this.images.value() && listed('Missing', this.missingImages()));
    visitsNote = computed(() => [this.lastVisit.note(), listed('Still to plan', this.visitCheck()?.missing)].filter(Boolean).join('\n'));
    constructor(leadId) {
        this.leadId = leadId;
        onScreenEnter(() => {
            this.history.forget();
            this.loadFiles();
            void this.siteVisitReason.load(() => this.masterData.visitReasons());
            void this.lastVisit.getSiteVisitInfo(leadId());
        });
        // A form or a file that was left while it was being sent can be stored after these have answered.
        onLateEvent('commentsChanged', () => this.loadFiles());
        followWrites(leadId, () => this.lastVisit.plans.retry());
        onLeadStored((change) => String(change.SITE_ID) === String(leadId()) && this.addSteps([change]));
    }
    getSiteHistory(lead) {
        void this.history.load(async () => this.addSteps((await this.siteHistory.getSiteHistory(lead))['SITE_CLOSURE'] ?? []), (failure) => this.toasts.showFailure(failure));
    }
    addSteps(changes) {
        this.steps.update((steps) => [
            ...new Set([...steps, ...changes.map((step) => step?.LAST_UPDATE_ACTIVITY)]),
        ]);
    }
    loadFiles() {
        this.loadKinds(this.images, ALL_IMAGES);
        this.loadKinds(this.documents, ALL_DOCUMENTS);
    }
    loadKinds(lookup, filter) {
        const read = async () => {
            const files = await this.comments
                .findComments({ BLOCK_ID: this.leadId(), ...filter })
                .catch(noneIfNotFound);
            return files.map(({ COMMENT_DETAILS }) => COMMENT_DETAILS.COMMENT_BODY);
        };
        void lookup.load(read, (failure) => this.toasts.showFailure(failure));
    }
}
function listed(heading, names) {
    return names?.length ? `${heading} : ${names.join(', ')}` : undefined;
}
