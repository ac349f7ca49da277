import { computed, inject, type Signal, signal } from '@angular/core';
import { LastVisit } from '@components/planner/last-visit';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { followWrites } from '@services/navigation/follow-writes';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import {
  ALL_DOCUMENTS,
  ALL_IMAGES,
  FORM_STEPS,
  missingImages,
  QC_CHECKLIST,
} from '@services/records/closure/closure';
import { type CommentFilter, Comments } from '@services/records/documents/comments';
import type { LeadInfo } from '@services/records/leads/lead';
import { type LeadChange, onLeadStored } from '@services/records/leads/lead-changes';
import { SiteHistory } from '@services/records/leads/site-history';
import { allOf, Lookup } from '@services/requests/lookup';
import { MasterData } from '@services/requests/master-data';
import { visitCheck } from './closing-rules';

/**
 * What has been done towards a site's closure. It is read again whenever the screen is entered. Create it in
 * the screen's class.
 */
export class ClosingWork {
  private readonly masterData = inject(MasterData);
  private readonly comments = inject(Comments);
  private readonly siteHistory = inject(SiteHistory);
  private readonly lastVisit = new LastVisit({ reason: true });
  private readonly siteVisitReason = new Lookup<string[]>();
  /** The steps of this stage. None is ever removed, since a submitted form stays submitted. */
  private readonly steps = signal<readonly (string | undefined)[]>([]);

  readonly history = new ToldLookup<void>();
  /** These two hold the kinds of images and documents that are on file. */
  readonly images = new ToldLookup<string[]>();
  readonly documents = new ToldLookup<string[]>();
  readonly visits = allOf(this.siteVisitReason, this.lastVisit.plans);
  readonly beforeJobCard = allOf(this.history, this.images);

  private readonly missingImages = computed(() => missingImages(this.images.value()));
  private readonly visitCheck = computed(() => {
    const [reasons, plans] = [this.siteVisitReason.value(), this.lastVisit.plans.value()];
    return reasons && plans && visitCheck(reasons, plans);
  });

  readonly done = computed(() => ({
    jcfFormCompleted: this.steps().includes(FORM_STEPS.jobCompletion),
    ijcFormCompleted: this.steps().includes(FORM_STEPS.jobCard),
    qcFormCompleted: this.steps().includes(FORM_STEPS.qc),
    isClosureImageUploaded: !this.missingImages().length,
    areVisitsPlanned: !!this.visitCheck()?.isDone,
  }));
  readonly isClosureDocumentUploaded = computed(() => !!this.documents.value()?.includes(QC_CHECKLIST));
  readonly imagesNote = computed(() => this.images.value() && listed('Missing', this.missingImages()));
  readonly visitsNote = computed(() =>
    [this.lastVisit.note(), listed('Still to plan', this.visitCheck()?.missing)].filter(Boolean).join('\n'),
  );

  constructor(private readonly leadId: Signal<string>) {
    onScreenEnter(() => {
      this.history.forget();
      this.loadFiles();
      void this.siteVisitReason.load(() => this.masterData.visitReasons());
      void this.lastVisit.getSiteVisitInfo(leadId());
    });
    followWrites(leadId, () => {
      this.loadFiles();
      void this.lastVisit.plans.retry();
    });
    onLeadStored((change) => String(change.SITE_ID) === String(leadId()) && this.addSteps([change]));
  }

  getSiteHistory(lead: LeadInfo): void {
    void this.history.load(async () =>
      this.addSteps((await this.siteHistory.getSiteHistory(lead))['SITE_CLOSURE'] ?? []),
    );
  }

  private addSteps(changes: LeadChange[]): void {
    this.steps.update((steps) => [
      ...new Set([...steps, ...changes.map((step) => step?.LAST_UPDATE_ACTIVITY)]),
    ]);
  }

  private loadFiles(): void {
    this.loadKinds(this.images, ALL_IMAGES);
    this.loadKinds(this.documents, ALL_DOCUMENTS);
  }

  private loadKinds(lookup: Lookup<string[]>, filter: CommentFilter): void {
    const read = async () => {
      const files = await this.comments.findComments({ BLOCK_ID: this.leadId(), ...filter });
      return files.map(({ COMMENT_DETAILS }) => COMMENT_DETAILS.COMMENT_BODY);
    };
    void lookup.load(read);
  }
}

function listed(heading: string, names?: string[]): string | undefined {
  return names?.length ? `${heading} : ${names.join(', ')}` : undefined;
}
