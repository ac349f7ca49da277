import { computed, inject, type Signal, signal } from '@angular/core';
import { disabled, form, maxLength } from '@angular/forms/signals';
import { Loader } from '@services/feedback/loader';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import {
  CUSTOMER_DETAILS,
  customerChecks,
  type CustomerFields,
  customerUpdate,
} from '@services/records/lead-capture/customer-update';
import { Customers } from '@services/records/lead-capture/customers';
import type { LeadInfo, Stage } from '@services/records/leads/lead';
import type { LeadField } from '@services/records/leads/lead-form';
import type { LeadUpdateRequest } from '@services/records/leads/lead-update';
import type { StepRules } from '@services/records/leads/leads';
import { DESIGNERS, groupOf, isOneOf } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { submitter } from '@services/writes/submitter';
import type { ShownEntry } from '../../ui/form/shown-entries';
import type { DetailSegment } from '../../ui/segments/segments';
import type { Draft, Typed } from '../draft';
import { LoadedLead } from '../loaded-lead';
import { whyReadOnly } from './holders';

type EditRule = (lead: LeadInfo, user: UserService) => boolean;

/** The rules for who may work on a lead. The stages use different ones on purpose. */
export const MAY_EDIT = {
  designationIsOwnerGroup: (lead, user) => user.DESIGNATION() === lead.OWNER_GROUP,
  designationEndsInOwnerGroup: (lead, user) => groupOf(user.DESIGNATION()) === lead.OWNER_GROUP,
  designationContainsOwnerGroup: (lead, user) => user.DESIGNATION().includes(lead.OWNER_GROUP ?? ''),
  everybody: () => true,
  allButDesigners: (_lead, user) => !isOneOf(user.DESIGNATION(), DESIGNERS),
} satisfies Record<string, EditRule>;

interface LeadDetailSettings {
  /**
   * The stages that the screen works on. A lead that has moved on, opened from an old notification for
   * example, is only shown: a step would empty later values or move the lead back.
   */
  stages: readonly Stage[];
  /** Who may edit the lead. Administrators always may, and D&O users only if `openToDno` is set too. */
  mayEdit: EditRule;
  openToDno?: boolean;
  /** Whether each load decides again if the user may edit. Otherwise read-only mode stays once it is on. */
  decidesAnew?: boolean;
  customerFields: CustomerFields;
  /** Runs after each successful load, to fill the form and start the screen's own loads. */
  loaded?: (lead: LeadInfo) => unknown;
}

/**
 * The lead of a stage detail screen, loaded each time the screen is entered, and the state of the frame
 * around it. Create it in the screen's class and hand it to `DetailFrameComponent`.
 */
export class LeadDetail {
  private readonly customers = inject(Customers);
  private readonly loader = inject(Loader);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly source: LoadedLead;
  private readonly notOwner = signal(false);
  /** What the user types about the customer. It stays while the user looks at other segments. */
  private readonly customer;
  readonly customerForm;

  /** The lead; `undefined` until it is loaded, and after a failed load. */
  readonly lead = computed(() => this.source.lead());
  readonly loadFailed = computed(() => this.source.loadFailed());
  readonly selectedSegment = signal<DetailSegment>('todo');
  /** Whether the lead is lost or in another stage, or has been moved or handed over since it was loaded. */
  readonly hasMovedOn = computed(() => this.source.hasMovedFrom(this.settings.stages));
  readonly disableField = computed(
    () => this.notOwner() || this.hasMovedOn() || (this.user.ISDNO() && !this.settings.openToDno),
  );
  readonly isReadOnly = this.disableField;
  /** Why this user can take no step here. Empty after a move, which the screen tells above the form. */
  readonly whyReadOnly = computed(() => {
    const lead = this.lead();
    return lead && this.isReadOnly() && !this.hasMovedOn() ? whyReadOnly(lead, this.user) : '';
  });
  readonly isEditingCustomer = signal(false);
  /** Unsaved entries from before the lead became read-only. The screen shows them, to be copied. */
  readonly dropped = signal<readonly ShownEntry[]>([]);

  constructor(
    leadId: Signal<string>,
    private readonly dealerCode: Signal<string>,
    private readonly settings: LeadDetailSettings,
  ) {
    this.source = new LoadedLead(leadId, dealerCode, () => this.read());
    onScreenEnter(() => this.getLeadByID());
    this.customer = this.draft(CUSTOMER_DETAILS, "the customer's details");
    this.customerForm = form(this.customer.entries, (path) => {
      disabled(path, { when: () => !this.isEditingCustomer() });
      maxLength(path.customerAge, 2);
    });
  }

  getLeadByID(): Promise<void> {
    return this.loader.during(this.read());
  }

  /** The entries of the screen's form, which stay when the lead is loaded again. */
  draft<Entries>(form: LeadField<Entries, string>, name = 'the entries under "TO DO"'): Draft<Entries> {
    return this.source.draft(form, { name, isLocked: this.isReadOnly });
  }

  /** Like `Leads.step`: `detail.step((lead, typed) => siteVisitUpdate(lead, typed(visit), …))`. */
  step(updateOf: (lead: LeadInfo, typed: Typed) => LeadUpdateRequest, rules?: StepRules): Promise<LeadInfo> {
    return this.source.step(updateOf, rules);
  }

  private async read(): Promise<void> {
    const { mayEdit, decidesAnew, loaded } = this.settings;
    const lead = await this.source.load();
    if (!lead) return;
    const notOwner = !this.user.ISADMIN() && !mayEdit(lead, this.user);
    this.notOwner.update((before) => notOwner || (before && !decidesAnew));
    // Removes unsaved entries: they can't be saved any more, but would look as if they were stored.
    if (this.isReadOnly()) {
      const dropped = this.source.discardEntries();
      this.dropped.update((before) => [...before, ...dropped]);
      this.isEditingCustomer.set(false);
    }
    loaded?.(lead);
  }

  segmentChanged(segment: DetailSegment): void {
    this.selectedSegment.set(segment);
    if (!this.customer.hasChanged()) this.isEditingCustomer.set(false);
  }

  async updateCustomerDetail(lead: LeadInfo): Promise<void> {
    if (!this.customer.hasChanged()) return this.segmentChanged('todo');
    const { customerFields } = this.settings;
    await this.submit({
      checks: customerChecks(this.customer.entries(), customerFields),
      send: () =>
        this.customers.update(lead, (current) =>
          customerUpdate(current, this.dealerCode(), this.customer.mergedWith(current), customerFields),
        ),
      toast: 'Customer Detail Updated Successfully.',
      done: (stored) => {
        this.customer.afterStep(stored);
        this.customer.discard();
        this.segmentChanged('todo');
      },
    });
  }
}
