import { Component, computed, inject, input } from '@angular/core';
import { FactRowComponent } from '@components/admin/detail/fact-row.component';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { RupeesPipe } from '@components/ui/values/value-pipes';
import { KrfRecords } from '@services/admin/design/krf/krf-records';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { areChargesRecorded, VISIT_LOOK } from '@services/admin/site-visit/visit-steps';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { plainStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { FileComments } from '@services/admin/uploads/file-comments';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { rupees } from '@services/values/amounts';
import { textOf } from '@services/values/held';
import type { Check } from '@services/writes/submitter';
import { designGates, needsRequirementForm } from './design-gate';

const NAME = 'SitevisitdetailPage';

@Component({
  selector: 'page-sitevisitdetail',
  imports: [FactRowComponent, RupeesPipe, SiteDetailFrameComponent, StepRowComponent],
  templateUrl: './site-visit-detail.page.html',
})
export class SitevisitdetailPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly forms = inject(KrfRecords);
  private readonly comments = inject(FileComments);
  private readonly sites = inject(Sites);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly submit = olderSubmitter();
  private readonly openAnew = screenReplacer();

  protected readonly detail = new SiteDetail({
    name: NAME,
    site: this.param1,
    stages: ['SITE_VISIT'],
    historyLoader: 'Fetching Site History...',
    needs: 'OK and SUCCESS',
    ownership: {
      test: 'equals',
      alert: 'Hi, site is pending with DC.You can not make any changes to this site',
    },
    notes: 'owner',
  });
  /** Whether the requirement form is filled in. It counts as filled once its last free text is there. */
  protected readonly requirementForm = this.detail.readNext(
    async (site) => !!(await this.forms.KRFDetails(site))?.OTHER?.[0]?.['OtherRequirenments'],
  );
  private readonly measurements = this.pictureSet(
    'Upload kitchen measurements',
    'Upload Site Measurement Images',
  );
  private readonly conditionImages = this.pictureSet('Capture site condition Images', 'Reference Images');

  protected readonly pictureSets = [this.measurements, this.conditionImages];
  protected readonly needsRequirementForm = needsRequirementForm;
  protected readonly collectedAmt = computed(() => textOf(this.detail.site().MONEY_RECEIVED));
  protected readonly hasCharges = computed(() =>
    areChargesRecorded(this.detail.site(), this.detail.rowsOf('SITE_VISIT')),
  );

  constructor() {
    onBack(() => this.navigation.returnTo('SiteVisitSitesPage'));
  }

  protected collectKitchenRequirenement(): void {
    void this.detail.asOwner(() =>
      this.navigation.push('KrfPage', { param1: this.detail.site(), param3: NAME }),
    );
  }

  protected siteVisitDetailCharge(): void {
    if (this.hasCharges())
      void this.dialogs.notice(
        'Site visit charges have already been entered !',
        `${rupees(this.collectedAmt())} collected`,
      );
    else this.detail.openAsOwner('CollectSiteVisitChargesPage');
  }

  protected openImages(title: string): void {
    void this.detail.asOwner(() =>
      this.navigation.push('SiteImagesPage', { param1: this.detail.site(), param2: title, param3: NAME }),
    );
  }

  protected async showConfiramtionPopup(): Promise<void> {
    if (this.submit.resume()) return;
    if (!(await this.detail.passes(() => this.gates()))) return;

    // After a failure the question stays, so that "Yes" can be tapped again.
    let move: Promise<boolean> | undefined;
    await this.dialogs.open({
      message: 'Do you want to move this lead to Design stage ?',
      buttons: [
        { text: 'Yes', primary: true, handler: () => (move = this.InitiateDesion()) },
        { text: 'No' },
      ],
    });
    // The user may have closed the question while the move was being sent, so this waits for the reply.
    if (!(await move)) return;
    await this.dialogs.successAlert('The lead has been moved to Design stage', 'Ok');
    await this.openAnew('DesignPage');
  }

  private gates(): Check[] {
    return [
      [this.detail.isOwner(), 'Hi, Site is pending with DC.You can not make any changes to this site'],
      ...designGates({
        site: this.detail.site(),
        steps: this.detail.rowsOf('SITE_VISIT'),
        isFormFilled: !!this.requirementForm.value(),
        hasMeasurements: !!this.measurements.uploaded.value(),
        hasConditionImages: !!this.conditionImages.uploaded.value(),
      }),
    ];
  }

  private InitiateDesion(): Promise<boolean> {
    const step = plainStep('INITIATE_DESIGN', { CURRENT_STAGE: 'DESIGN' });
    return this.submit({ send: () => this.sites.update(this.detail.site(), step, VISIT_LOOK) });
  }

  /** A set of pictures with its row. Only pictures that were recorded under the user's dealer code count. */
  private pictureSet(row: string, title: string) {
    const uploaded = this.detail.readBeside(async ({ SITE_ID }) => {
      const filter = { COMMNENTED_BY: this.user.USERID(), BLOCK_ID: SITE_ID, COMMENT_TITLE: 'IMAGE_UPLOAD' };
      const found = await this.comments.find({ ...filter, PAGE_TITLE: title }, { needs: 'OK and SUCCESS' });
      return found.length > 0;
    });
    return { row, title, uploaded };
  }
}
