import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { disabled, form, FormField, pattern } from '@angular/forms/signals';
import { BoxListComponent } from '@components/dispatch/box-list.component';
import { LoadedLead } from '@components/leads/loaded-lead';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { fileNameOf } from '@services/files/file-names';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Dispatches } from '@services/records/dispatch/dispatches';
import {
  BOX_COLOURS,
  countPattern,
  emptyDelivery,
  getTotal,
  takeDeliveryRecord,
} from '@services/records/dispatch/take-delivery';
import { Comments } from '@services/records/documents/comments';
import { deliveryUpdate } from '@services/records/installation/installation-update';
import type { LeadInfo } from '@services/records/leads/lead';
import { prefilled } from '@services/records/leads/lead-form';
import { Leads } from '@services/records/leads/leads';
import { ANY_PLACE } from '@services/records/leads/place';
import { describeFailure } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { distinctStamp } from '@services/values/dates';
import { convertString } from '@services/values/texts';
import { UnsentFiles } from '@services/views/unsent-files';
import { EntryLock } from '@services/writes/entry-lock';
import type { Once } from '@services/writes/half-done';
import { submitter } from '@services/writes/submitter';
import { DeliveryEvidenceComponent } from './delivery-evidence.component';

/** Records what has arrived at the site, with pictures as evidence. The lead stays in its stage. */
@Component({
  selector: 'page-take-delivery-form',
  imports: [
    BoxListComponent,
    DeliveryEvidenceComponent,
    FieldComponent,
    FormField,
    FormPageComponent,
    NeedsDirective,
  ],
  templateUrl: './take-delivery-form.page.html',
  styles: `
    .counts {
      display: grid;
      grid-template-columns: repeat(3, minmax(0, 1fr));
      gap: var(--space-3);

      @media (width >= 768px) {
        grid-template-columns: repeat(6, minmax(0, 1fr));
      }
    }

    output {
      font: 600 var(--text-title) / var(--touch) var(--font);
      overflow-wrap: anywhere;
    }
  `,
})
export class TakeDeliveryFormPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly dispatches = inject(Dispatches);
  private readonly comments = inject(Comments);
  private readonly leads = inject(Leads);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly unsent = inject(UnsentFiles);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly back = screenCloser();
  private readonly lock = new EntryLock();

  /** Whether the delivery is stored, but the update of its lead has failed. */
  protected readonly isIncomplete = signal(false);
  protected readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);
  private readonly delivery = this.leadInfo.draft(prefilled(emptyDelivery), {
    isLocked: () => this.hasMovedOn(),
  }).entries;
  protected readonly hasMovedOn = computed(() => this.leadInfo.hasMovedFrom(['DISPATCH']));
  protected readonly colourForm = form(this.delivery, (path) => {
    disabled(path, { when: () => this.lock.isLocked() || this.hasMovedOn() });
    for (const colour of BOX_COLOURS)
      pattern(path[colour], countPattern, { message: 'Please Enter Valid Qty.' });
  });
  protected readonly totalAmount = computed(() => getTotal(this.delivery()));
  protected readonly colours = BOX_COLOURS;
  protected readonly convertString = convertString;

  ngOnInit(): void {
    void this.loader.during(this.leadInfo.load());
  }

  protected confirmAlert(lead: LeadInfo): void {
    void this.submit({
      confirm: 'Are you sure you want to submit the form?',
      send: (once) => this.onSubmit(lead, once),
      success: 'Take Delivery Form Has Been Submitted Successfully.',
      done: this.back,
    });
  }

  private async onSubmit(lead: LeadInfo, once: Once): Promise<void> {
    const record = takeDeliveryRecord(this.leadId(), this.delivery(), this.user.USERNAME());
    await this.lock.during(() => once('delivery', () => this.dispatches.takeDelivery(lead, record)));
    const filing = once('pictures', () => this.attach(lead, this.delivery().pictures));
    try {
      await (this.hasMovedOn() ? filing : this.updateLead(lead).finally(() => filing));
      this.isIncomplete.set(false);
    } catch (failure) {
      this.isIncomplete.set(true);
      throw failure;
    }
  }

  /**
   * Files the pictures with the lead. Since the delivery is already stored, the user can leave this screen
   * even if some fail: the header of every screen offers those again.
   */
  private async attach(lead: LeadInfo, links: string[]): Promise<void> {
    const failed: string[] = [];
    const filing = links.map((link) =>
      this.frontLineCall(lead, link).catch((failure: unknown) => {
        if (!failed.length)
          this.toasts.showToast(
            `The delivery is stored, but not all of its pictures. ${describeFailure(failure)}`,
          );
        failed.push(link);
      }),
    );
    await this.unsent.during(Promise.all(filing));
    const files = failed.map((link) => this.unsent.inStore({ name: fileNameOf(link), link }, link));
    const again = (left: typeof files) =>
      this.attach(
        lead,
        left.map(({ link }) => link),
      );
    if (failed.length) this.unsent.keep({ files, again });
  }

  private frontLineCall(lead: LeadInfo, link: string) {
    const userId = this.user.USERNAME();
    return this.comments.add(
      this.comments.newComment(lead, {
        title: 'TAKE_DELIVERY_IMAGE',
        body: 'TAKE_DELIVERY',
        page: 'TakeDelieryImages',
        links: [link],
        by: userId,
        keys: [
          { ID: this.dealerCode(), TYPE: 'UPLOADED_BY' },
          { ID: 'Pending', TYPE: 'STATUS' },
        ],
        more: {
          CREATE_TIMESTAMP: distinctStamp(),
          COMMENT_TAG: [`#${lead.CURRENT_STAGE}`, '#KITCHEN', '#TAKE_DELIVERY'],
          PEOPLE_TAG: [userId, lead.CUST_ID, lead.CUSTOMER_NAME],
          COMMENTED_BY_USER: undefined,
        },
      }),
    );
  }

  private updateLead(seen: LeadInfo) {
    const updateOf = (lead: LeadInfo) => deliveryUpdate(lead, this.user.USERNAME());
    return this.leads.step(seen, updateOf, { restsOn: ANY_PLACE });
  }
}
