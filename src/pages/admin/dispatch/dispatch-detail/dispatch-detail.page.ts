import { Component, computed, inject, input } from '@angular/core';
import { ClosureDateRowComponent } from '@components/admin/closure/closure-date-row.component';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { OrderRowComponent } from '@components/admin/dispatch/order-row.component';
import { PendingAmount } from '@components/admin/dispatch/pending-amount';
import { LastVisit } from '@components/admin/planner/last-visit';
import { visitFormOpener } from '@components/admin/planner/visit-form-opener';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { expectedDateExist } from '@services/admin/closure/closure-date';
import { Deliveries, deliveryCreatedAt } from '@services/admin/dispatch/deliveries';
import { ThirtyPercent } from '@services/admin/dispatch/thirty-percent';
import { memoLines } from '@services/admin/dispatch/thirty-percent-record';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { hasStep } from '@services/admin/sites/site-history';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { stageMover } from '@services/admin/sites/stage-mover';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { screenReplacer } from '@services/navigation/screen-hooks';

/** A site in dispatch: the facts of its shipment, the steps before its installation, and the move there. */
@Component({
  selector: 'page-dispatchdetailview',
  imports: [
    ClosureDateRowComponent,
    IconButtonComponent,
    OrderRowComponent,
    SiteDetailFrameComponent,
    StepRowComponent,
  ],
  templateUrl: './dispatch-detail.page.html',
})
export class DispatchdetailviewPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly planned = inject(PlannedVisits);
  private readonly dispatches = inject(Deliveries);
  private readonly thirtyPercent = inject(ThirtyPercent);
  private readonly dialogs = inject(Dialogs);
  private readonly move = stageMover();
  private readonly moveOnTo = screenReplacer();

  protected readonly navigation = inject(Navigation);
  protected readonly planVisit = visitFormOpener('DispatchDetailView');
  protected readonly detail = new SiteDetail({
    name: 'DispatchdetailviewPage',
    site: this.param1,
    stages: ['DISPATCH'],
    historyLoader: 'Fetching site history...',
    ownership: { test: 'contains', ofViews: true },
    notes: 'everybody',
    queries: 'owner',
  });
  protected readonly lastVisit = new LastVisit(this.detail);
  protected readonly carpenter = this.detail.readNext(
    async (site) => (await this.planned.ofSite('CARPENTER_VISIT', site))[0]?.CARPENTER_ASSIGNED ?? '',
  );
  protected readonly deliveries = this.detail.readNext((site) => this.dispatches.getDispatchDetails(site));
  private readonly record = this.detail.readNext((site) => this.thirtyPercent.forDetail(site));

  protected readonly pendingAmount = new PendingAmount(this.detail);

  private readonly steps = computed(() => this.detail.rowsOf('DISPATCH'));
  protected readonly memoLines = computed(() =>
    this.record.state() === 'answered' ? memoLines(this.record.value()) : undefined,
  );
  protected readonly deliveryCreatedAt = computed(() => deliveryCreatedAt(this.deliveries.value() ?? []));
  private readonly isDeliveryInHistory = computed(() =>
    hasStep(this.steps(), 'TAKE_DELIVERY_FORM_SUBMITTED'),
  );
  /**
   * Whether the delivery and its step are both stored. If only the step is missing, the form can be opened
   * again to send it, since misc orders wait for it.
   */
  protected readonly isDelivered = computed(() => !!this.deliveryCreatedAt() && this.isDeliveryInHistory());

  protected navigateToAssignCarpenter(): Promise<void> {
    return this.carpenter.value()
      ? this.dialogs.notice('Hi, Carpenter has already been assigned for this site.')
      : this.planVisit(this.detail.site(), 'CARPENTER_VISIT');
  }

  protected takeDeliveryPage(): Promise<void> {
    if (this.isDelivered()) return this.dialogs.notice('Hi, Take Delivery Form has already been Submitted.');
    return this.navigation.push('TakedeliveryPage', {
      param1: this.detail.settings.name,
      param2: this.deliveries.value() ?? [],
      param3: this.detail.site(),
    });
  }

  protected async navigateTOMiscOrderingPage(): Promise<void> {
    const refusal =
      'Hi, Material is not yet received. Misc Ordering will be enable once Take Delivery form is been completed.';
    if (await this.detail.passes(() => [[this.isDeliveryInHistory(), refusal]]))
      await this.navigation.push('MiscOrderingMenuPage', this.detail.params());
  }

  protected bookSiteInstallation(): void {
    void this.move(this.detail, {
      stage: 'INSTALLATION',
      gates: () => [
        [
          expectedDateExist(this.steps(), this.detail.site()),
          'Hi, Expected closure date should be selected before initiating to Installation.',
        ],
        [
          !!this.carpenter.value(),
          'Hi, Assigning a Carpenter is mandatory to initiate Installation. Without assigning a carpenter Installation cannot be started.',
        ],
        [
          !!this.deliveryCreatedAt(),
          'Hi, Fill up Take Delivery Form. Without filling up delivery details of boxes Installation cannot be started.',
        ],
      ],
      question: 'Are you sure to want to move site to Installation stage ?',
      done: () => this.moveOnTo('InstallationPage'),
    });
  }
}
