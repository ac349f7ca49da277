import {
  type FieldTree,
  pattern,
  required,
  type SchemaPath,
  type SchemaPathTree,
} from '@angular/forms/signals';
import type { CustomerForm } from '@services/records/lead-capture/customer-form';
import { emailPattern } from '@services/values/patterns';
import { digits, trimControls } from '../../ui/form/rules';

type Text = SchemaPath<string>;

export const namePattern = /^[a-z ]*$/i;

export const INVALID_MOBILE = 'Please Enter Valid Mobile Number';

export function nameRules(path: Text, ifMissing = 'Please Enter Customer Name'): void {
  required(path, { message: ifMissing });
  pattern(path, namePattern, { message: 'Name Cannot Contain Special Charcter and Digits' });
}

export function emailRules(path: Text): void {
  required(path, { message: 'Please Enter Email Id' });
  pattern(path, emailPattern, { message: 'Please Enter Valid Email' });
}

export function mobileRules(path: Text): void {
  required(path, { message: 'Please Enter Mobile Number' });
  digits(path, 10, INVALID_MOBILE);
}

export function pincodeRules(path: Text): void {
  required(path, { message: 'Please Enter Pincode' });
  digits(path, 6, 'Please Enter Valid Pincode');
}

export function presentAddressRules(path: Text): void {
  required(path, { message: 'Please Enter Present Address' });
}

export function choiceRules(path: Text): void {
  required(path, { message: 'Please Select One Option' });
}

export function customerRules(path: SchemaPathTree<CustomerForm>): void {
  nameRules(path.custName);
  required(path.billingName, { message: 'Please Enter Billing Name' });
  digits(path.secondaryMob, 10, INVALID_MOBILE);
  emailRules(path.email);
  required(path.siteAddress, { message: 'Please Enter Site Address' });
  presentAddressRules(path.presentAddress);
  required(path.custAge, { message: 'Please Enter Customer Age' });
  digits(path.custAge, 2, 'Please Enter Valid Customer Age');
  choiceRules(path.custOccupation);
}

export function trimCustomer(form: FieldTree<CustomerForm>): void {
  trimControls(form.custName, form.billingName, form.email, form.siteAddress, form.presentAddress);
}
