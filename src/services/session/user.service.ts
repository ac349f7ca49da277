import { computed, Injectable, signal } from '@angular/core';
import { dealerText, type SignInData } from './authorization';
import { isOneOf } from './designations';

const NOBODY: SignInData = {
  FIRST_NAME: '',
  LAST_NAME: '',
  USERNAME: '',
  EMAIL: '',
  DESIGNATION: '',
  DEALER_CODE: '',
  DEALER_DATA: [],
  ISDNO: false,
  ISADMIN: false,
};

/** The signed-in user of the field screens. */
@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly data = signal(NOBODY);

  readonly USERNAME = computed(() => this.data().USERNAME);
  readonly DESIGNATION = computed(() => this.data().DESIGNATION);
  /** The code of the dealer that the user works for now. It is empty when there is no single one. */
  readonly DEALER_CODE = computed(() => this.data().DEALER_CODE);
  readonly DEALER_DATA = computed(() => this.data().DEALER_DATA);
  readonly ISDNO = computed(() => this.data().ISDNO);
  readonly ISADMIN = computed(() => this.data().ISADMIN);

  readonly fullName = computed(() => `${this.data().FIRST_NAME} ${this.data().LAST_NAME}`);
  /** The user's dealers, for a select. */
  readonly dealerOptions = computed(() =>
    this.DEALER_DATA().map((dealer) => ({
      value: dealer.DEALER_CODE,
      label: dealer.DEALER_CODE === 'All' ? 'All' : dealerText(dealer),
    })),
  );

  updateSignedInData(data: SignInData): void {
    this.data.set(data);
  }

  setDealer(DEALER_CODE: string): void {
    this.data.update((data) => ({ ...data, DEALER_CODE }));
  }

  forget(): void {
    this.data.set(NOBODY);
  }

  isOneOf(designations: readonly string[]): boolean {
    return isOneOf(this.DESIGNATION(), designations);
  }

  dealerOf(dealerCode: string) {
    return this.DEALER_DATA().find((dealer) => dealer.DEALER_CODE === dealerCode);
  }

  dealerName(dealerCode: string): string {
    return this.dealerOf(dealerCode)?.DEALER_NAME ?? '';
  }
}
