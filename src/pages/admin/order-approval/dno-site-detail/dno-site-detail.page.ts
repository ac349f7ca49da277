import { Component, computed, inject, input } from '@angular/core';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { quotationNote } from '@services/admin/book-kitchen/booking-tasks';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { SiteSms } from '@services/admin/notifications/site-sms';
import {
  APPROVAL_QUESTION,
  approveOrder,
  backToDno,
  LOG_ORDER_QUESTION,
  ORDER_LOGGED,
  STEP_LOOK,
} from '@services/admin/order-approval/approval-steps';
import { designerOf, handOver, transferQuestion } from '@services/admin/queries/hand-over';
import { SiteComments } from '@services/admin/queries/site-comments';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { DeviceStorage } from '@services/device/device-storage';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser, screenShowing } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { backEndDate } from '@services/values/dates';

const TO_DESIGNER = { from: 'DNO', to: 'DESIGNER' };

/** The approver logs the order, or sends the site back to its designer, who corrects and returns it. */
@Component({
  selector: 'page-dnositedetail',
  imports: [SiteDetailFrameComponent, StepRowComponent],
  templateUrl: './dno-site-detail.page.html',
})
export class DnoSiteDetailPage {
  readonly param1 = input.required<SiteRecord>();
  /** The `OWNER_GROUP` of the list's row. It isn't used: that of the site, as it is read here, is newer. */
  readonly param2 = input<string | null>();

  private readonly user = inject(AdminUser);
  private readonly sites = inject(Sites);
  private readonly comments = inject(SiteComments);
  private readonly notifications = inject(NotificationSender);
  private readonly sms = inject(SiteSms);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly submit = olderSubmitter();
  private readonly close = screenCloser();
  private readonly isShowing = screenShowing();
  /** The remark for the designer. It is offered again after a failure, unless it is stored already. */
  private comment = '';
  private isCommentStored = false;

  protected readonly detail = new SiteDetail({
    name: 'DnoSiteDetailPage',
    site: this.param1,
    stages: ['D&O_APPROVAL'],
    historyLoader: 'Fetching Site History...',
    queries: 'everybody',
  });
  protected readonly DESIGNATION = this.user.DESIGNATION;
  protected readonly OWNER_GROUP = computed(() => this.detail.site().OWNER_GROUP);
  protected readonly barred = computed(() => {
    const isWithDesigner = this.OWNER_GROUP() === 'DESIGNER';
    if (this.DESIGNATION() === 'DESIGNER')
      return isWithDesigner
        ? undefined
        : 'This site is with the D&O team, which approves it or sends it back.';
    if (this.DESIGNATION() !== 'DNO') return 'The D&O team approves this order.';
    return this.OWNER_GROUP() === 'D&O'
      ? undefined
      : 'This site is with its designer, who sends it back for approval.';
  });
  protected readonly KitchenReadyDate = computed(() =>
    backEndDate(this.detail.site().KITCHEN_READY_DATE_FORMATED),
  );
  protected readonly quotation = computed(() => quotationNote(this.detail.site()));

  constructor() {
    void inject(DeviceStorage).set({ DESIGN_OTP: 'false' });
  }

  protected async change(screen: 'SendForDnoApprovalPage' | 'QuotationCollectedPage'): Promise<void> {
    const isOwn = () => this.OWNER_GROUP() === 'DESIGNER' && this.DESIGNATION() === 'DESIGNER';
    if (await this.detail.passes(() => [[isOwn(), 'Hi, You cannot make any changes to this site.']]))
      await this.navigation.push(screen, { param1: this.detail.site() });
  }

  protected LogOrder(): Promise<boolean> {
    const notice = { ...TO_DESIGNER, type: 'Others', text: 'D&O Approved the Site ' } as const;
    const tell = (site: SiteRecord) =>
      this.notifications.announce(site, notice).then(() => this.sms.sendSms(site, { ACTION: 'ORDER_LOG' }));
    const step = approveOrder(this.user.PCode());
    return this.submit({
      confirm: () => this.dialogs.confirm(LOG_ORDER_QUESTION),
      send: () => this.sites.update(this.detail.site(), (now) => ({ ...step(now), tell }), STEP_LOOK),
      done: () => this.finish(ORDER_LOGGED),
    });
  }

  protected readonly sendBackForApproval = () => this.LogOrder1();

  protected LogOrder1(): Promise<boolean> {
    return this.submit({
      confirm: () => this.dialogs.confirm(APPROVAL_QUESTION),
      send: () => this.sites.update(this.detail.site(), backToDno, STEP_LOOK),
      success: 'Your Order is moved back to D&O',
      done: () => this.isShowing() && this.detail.reload(),
    });
  }

  protected backToDesigner(): Promise<boolean> {
    const notice = { ...TO_DESIGNER, type: 'Focused', text: 'DnO has referred back to designer' } as const;
    const tell = (site: SiteRecord) => this.notifications.announce(site, notice);
    return this.submit({
      confirm: async () =>
        (this.isCommentStored || (await this.askForRemark())) &&
        this.dialogs.ask([], transferQuestion('Designer')),
      kind: 'return to designer',
      send: async (once) => {
        const site = this.detail.site();
        await once(this.comment, () => this.comments.addQuery(site, this.user.PCode(), this.comment));
        this.isCommentStored = true;
        return this.sites.update(site, (now) => ({ ...handOver(now, designerOf(now)), tell }));
      },
      done: () => this.finish('Your Order is moved back to Designer'),
    });
  }

  private async askForRemark(): Promise<boolean> {
    const typed = await this.dialogs.prompt({
      title: 'Send site to back to Designer?',
      inputs: [
        { name: 'comment', label: 'Remarks', placeholder: 'Please enter remarks', value: this.comment },
      ],
      submit: 'Submit',
    });
    if (typed) this.comment = typed['comment'] ?? '';
    if (typed && !this.comment)
      void this.dialogs.notice('Remark is Mandatory while sending site back to Designer!');
    return !!typed && !!this.comment;
  }

  private async finish(message: string): Promise<void> {
    await this.dialogs.successAlert(message, 'Ok');
    await this.close();
  }
}
