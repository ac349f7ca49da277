import { Component, computed, DestroyRef, inject, input, linkedSignal, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { holdsEntries, leaveQuestion } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Customers } from '@services/records/lead-capture/customers';
import type { LeadInfo } from '@services/records/leads/lead';
import { describeUpdateFailure } from '@services/requests/replies';
import { Overlays } from '@services/views/overlays';
import {
  CreateCustomerPopoverPage,
  type CustomerPopoverParams,
  type CustomerPopoverResult,
} from '../../lead-capture/customer/create-customer-popover.component';
import { DigitsOnlyDirective } from '../../ui/form/digits-only.directive';
import { FieldComponent } from '../../ui/form/field.component';
import { EditableComponent } from './editable.component';

const PHONE_NUMBER = /^[1-9]\d{9}$/;
const NOT_A_PHONE_NUMBER =
  'Please enter a valid phone of 10 digits only without any leading country codes, +, 0 and without space in between.';

/**
 * How long to wait for further digits, in milliseconds. A number that is typed with its country code also has
 * ten digits at one moment, before it is complete.
 */
const TYPING_PAUSE = 400;

/**
 * Shows the customer's phone number. If the user enters another one, the lead goes to the customer with that
 * number, and the screen closes.
 */
@Component({
  selector: 'app-phone-number',
  imports: [DigitsOnlyDirective, EditableComponent, FieldComponent],
  template: `
    <app-field label="Phone Number">
      <app-editable what="Phone Number" [hasPencil]="hasPencil()" (edit)="enablePhoneNoEdit()">
        <input
          #box
          appDigitsOnly="phone"
          autocomplete="off"
          [value]="custPhoneNo()"
          [disabled]="!editPhoneNo() || !hasPencil()"
          [readOnly]="isChanging()"
          (input)="custPhoneNoValueChange(box.value)"
        />
      </app-editable>
    </app-field>
  `,
})
export class PhoneNumberComponent {
  readonly lead = input.required<LeadInfo>();
  readonly hasPencil = input.required<boolean>();
  /** Whether the pencil unlocks the number. From the booking stage on it still shows, but does nothing. */
  readonly canEdit = input.required<boolean>();

  private readonly customers = inject(Customers);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly overlays = inject(Overlays);
  private readonly closeScreen = screenCloser();
  private readonly mayLeave = leaveQuestion({ closes: true });
  private readonly life = inject(DestroyRef);

  private readonly storedNumber = computed(() => this.lead().MOBILE_NUMBER_PRIMARY ?? '');
  /** The number in the field. When the pencil goes, the stored number replaces what was typed. */
  protected readonly custPhoneNo = linkedSignal({
    source: this.hasPencil,
    computation: () => this.storedNumber(),
  });
  protected readonly editPhoneNo = signal(false);
  /** Locks the field while the number is being changed, because the loader stops taps, but not typing. */
  protected readonly isChanging = signal(false);

  constructor() {
    holdsEntries({
      name: "the customer's number",
      exist: () => !this.isChanging() && this.custPhoneNo() !== this.storedNumber(),
    });
  }

  protected enablePhoneNoEdit(): void {
    this.editPhoneNo.set(this.canEdit());
  }

  protected async custPhoneNoValueChange(typed: string): Promise<void> {
    this.custPhoneNo.set(typed);
    if (typed.length < (typed.startsWith('+') ? 13 : 10)) return;
    await new Promise((resume) => setTimeout(resume, TYPING_PAUSE));
    if (typed !== this.custPhoneNo() || this.isChanging() || this.life.destroyed) return;
    if (!PHONE_NUMBER.test(typed)) return this.toasts.showToast(NOT_A_PHONE_NUMBER);

    this.isChanging.set(true);
    try {
      if (await this.isChangeAgreed(typed)) await this.updateCustomerId(typed);
      else this.custPhoneNo.set(this.storedNumber());
    } catch (failure) {
      this.toasts.showFailure(failure);
    } finally {
      this.isChanging.set(false);
    }
  }

  private async isChangeAgreed(newCustPhoneNo: string): Promise<boolean> {
    const custDetails = await this.loader.during(this.customers.find(newCustPhoneNo));
    // The user may have closed the loader with Back, and left the screen.
    if (this.life.destroyed) return false;
    const inputs: CustomerPopoverParams = {
      oldCustPhoneNo: this.lead().CUST_ID,
      newCustPhoneNo,
      type: custDetails ? 'Existing' : 'New',
      custDetails,
    };
    const answer = await this.overlays.present<CustomerPopoverResult>(CreateCustomerPopoverPage, {
      kind: 'popover',
      label: 'Change phone number',
      cssClass: 'page-create-customer-popover',
      inputs,
    });
    return answer?.value === 'Submitted';
  }

  private async updateCustomerId(phoneNo: string): Promise<void> {
    try {
      const update = this.customers.assignToLead(this.lead(), phoneNo);
      await this.loader.during(update, 'Updating Customer Mob No...');
    } catch (failure) {
      const refused = 'Failed to update Customer Mob No.Please try again later.';
      return this.toasts.showToast(describeUpdateFailure(failure, refused, 'updating Customer Mob No'));
    }
    this.toasts.showToast('Customer Mob No Updated Successfully.');
    // The user may have closed the loader with Back and typed something in another tab, so this asks before
    // it closes the screen.
    if (await this.mayLeave()) await this.closeScreen();
  }
}
