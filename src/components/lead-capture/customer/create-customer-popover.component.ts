import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import type { CustomerRecord } from '@services/records/lead-capture/customer';
import { customerFormOf, EMPTY_CUSTOMER } from '@services/records/lead-capture/customer-form';
import { Customers } from '@services/records/lead-capture/customers';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { mergeEntries } from '@services/values/merge';
import { OverlayRef } from '@services/views/overlays';
import { submitter } from '@services/writes/submitter';
import { ListedFactComponent } from '../../ui/cards/fact.component';
import { CopyToDirective } from '../../ui/form/copy-to.directive';
import { DigitsOnlyDirective } from '../../ui/form/digits-only.directive';
import { FieldComponent } from '../../ui/form/field.component';
import { NeedsDirective } from '../../ui/form/needs.directive';
import { SelectComponent } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { customerRules, trimCustomer } from './customer-rules';

export interface CustomerPopoverParams {
  oldCustPhoneNo: string;
  newCustPhoneNo: string;
  type: 'New' | 'Existing';
  /** The existing customer who has the new number. */
  custDetails?: CustomerRecord;
}

export interface CustomerPopoverResult {
  from: 'submit' | 'confirm' | 'cancel';
  /** Whether the lead may be given the new number. */
  value: 'Submitted' | 'Not Submitted';
}

/**
 * Gives a lead's customer another phone number. Customers are identified by their number, so the lead then
 * gets another customer: the one who has this number, or a new one.
 */
@Component({
  selector: 'page-create-customer-popover',
  imports: [
    CopyToDirective,
    DigitsOnlyDirective,
    FieldComponent,
    FormField,
    FormRoot,
    IconButtonComponent,
    ListedFactComponent,
    NeedsDirective,
    SelectComponent,
  ],
  templateUrl: './create-customer-popover.component.html',
  styleUrl: './create-customer-popover.component.css',
})
export class CreateCustomerPopoverPage implements OnInit {
  readonly oldCustPhoneNo = input.required<string>();
  readonly newCustPhoneNo = input.required<string>();
  readonly type = input.required<CustomerPopoverParams['type']>();
  readonly custDetails = input<CustomerRecord>();

  private readonly customers = inject(Customers);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly overlay = inject<OverlayRef<CustomerPopoverResult>>(OverlayRef);
  private readonly send = submitter();
  private readonly occupations = inject(MasterData).options('OCCUPATION');
  private readonly customer = signal(EMPTY_CUSTOMER);
  private isChanging = false;

  protected readonly user = inject(UserService);
  protected readonly occupationList = signal<string[]>([]);
  protected readonly custForm = form(this.customer, customerRules);
  protected readonly existing = computed(() => {
    const customer = this.custDetails();
    return customer && customerFormOf(customer);
  });

  ngOnInit(): void {
    void this.occupations.then((options) => this.occupationList.set(options));
    if (this.type() === 'New') this.prefill().catch((failure: unknown) => this.toasts.showFailure(failure));
  }

  protected submit(): Promise<void> {
    return this.ifConfirmed(() => this.createCustomer());
  }

  protected async confirm(): Promise<void> {
    if (String(this.oldCustPhoneNo()) === this.newCustPhoneNo()) {
      this.toasts.showToast('No updation Required.As NEW MOBILE NO and CURRENT MOBILE NO is same.!!');
      this.close('confirm', 'Not Submitted');
    } else {
      await this.ifConfirmed(() => this.close('confirm', 'Submitted'));
    }
  }

  protected close(from: CustomerPopoverResult['from'], value: CustomerPopoverResult['value']): void {
    this.overlay.close({ from, value });
  }

  /**
   * Fills the form with the current customer's details, as it is mostly the same person with a new number.
   * Entries that were typed in the meantime stay.
   */
  private async prefill(): Promise<void> {
    const current = await this.loader.during(this.customers.find(this.oldCustPhoneNo()));
    if (!current) return;
    this.customer.update((typed) => mergeEntries(typed, EMPTY_CUSTOMER, customerFormOf(current)));
    this.custForm().markAsTouched();
    const [firstOccupation = ''] = await this.occupations;
    this.custForm.custOccupation().value.update((stored) => stored || firstOccupation);
  }

  private createCustomer(): Promise<boolean> {
    trimCustomer(this.custForm);
    return this.send({
      form: this.custForm,
      send: () => this.customers.create(this.newCustPhoneNo(), this.customer()),
      done: () => this.close('submit', 'Submitted'),
    });
  }

  /**
   * Asks, and then makes the change. A second tap or Enter is ignored, as its question would stay open after
   * the popover has closed.
   */
  private async ifConfirmed(change: () => unknown): Promise<void> {
    if (this.isChanging) return;
    this.isChanging = true;
    try {
      if (await this.isChangeConfirmed()) await change();
    } finally {
      this.isChanging = false;
    }
  }

  private isChangeConfirmed(): Promise<boolean | undefined> {
    return this.dialogs.open({
      message: `Are you sure you want to change the phone no from ${this.oldCustPhoneNo()} to ${this.newCustPhoneNo()} ?`,
      buttons: [
        { text: 'No', result: false },
        { text: 'Yes', result: true },
      ],
      cssClass: 'success-alert',
      backdropDismiss: false,
    });
  }
}
