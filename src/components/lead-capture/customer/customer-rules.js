import { pattern, required, } from '@angular/forms/signals';
import { emailPattern } from '@services/values/patterns';
import { digits, trimControls } from '../../ui/form/rules';
export const namePattern = /^[a-z ]*$/i;
export const INVALID_MOBILE = 'Please Enter Valid Mobile Number';
export function nameRules(path, ifMissing = 'Please Enter Customer Name') {
    required(path, { message: ifMissing });
    pattern(path, namePattern, { message: 'Name Cannot Contain Special Charcter and Digits' });
}
export function emailRules(path) {
    required(path, { message: 'Please Enter Email Id' });
    pattern(path, emailPattern, { message: 'Please Enter Valid Email' });
}
export function mobileRules(path) {
    required(path, { message: 'Please Enter Mobile Number' });
    digits(path, 10, INVALID_MOBILE);
}
export function pincodeRules(path) {
    required(path, { message: 'Please Enter Pincode' });
    digits(path, 6, 'Please Enter Valid Pincode');
}
export function presentAddressRules(path) {
    required(path, { message: 'Please Enter Present Address' });
}
export function choiceRules(path) {
    required(path, { message: 'Please Select One Option' });
}
export function customerRules(path) {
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
export function trimCustomer(form) {
    trimControls(form.custName, form.billingName, form.email, form.siteAddress, form.presentAddress);
}
