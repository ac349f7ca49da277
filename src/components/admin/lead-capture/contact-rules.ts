import { minLength, pattern, required, type SchemaPath } from '@angular/forms/signals';
import { digitsPattern } from '@services/values/patterns';
import type { Check } from '@services/writes/submitter';
import { atMost } from '../../ui/form/rules';

export const PLAIN_NAME = /^[A-Za-z\d\- ]*$/;

const LOCAL_CHARACTER = "[a-z0-9!#$%&'*+/=?^_`{|}~-]";
const LABEL = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?';
/** Finds an address anywhere in a text, so one character before the "@" and after the dot is enough. */
const EMAIL = new RegExp(`${LOCAL_CHARACTER}@${LABEL}\\.[a-z0-9]`);

/** Checks that a text is filled. A text of blanks counts as empty. */
export const filled = (text: string, message: string): Check => [text.trim() !== '', message];

export const digitsCheck = (name: string, text: string): Check => [
  digitsPattern.test(text),
  `${name} should not contain any character value`,
];

/** Checks that a text has exactly this many digits, or is empty. */
export const numberChecks = (name: string, text: string, length: number): Check[] => [
  digitsCheck(name, text),
  [text.length <= length, `${name} is greater than ${length} digits`],
  [!text || text.length >= length, `${name} is less than ${length} digits`],
];

export const nameChecks = (text: string): Check[] => [
  filled(text, 'Name is mandatory'),
  [PLAIN_NAME.test(text), 'Name cannot contain Special Character.'],
];

export const phoneChecks = (text: string): Check[] => [
  filled(text, 'Phone number is mandatory'),
  ...numberChecks('Phone number', text, 10),
];

export const pincodeChecks = (text: string): Check[] => [
  filled(text, 'Pincode is mandatory'),
  ...numberChecks('Pincode', text, 6),
];

export const emailChecks = (text: string): Check[] => [
  filled(text, 'Email Id is mandatory'),
  [EMAIL.test(text), 'Email Id is invalid.'],
];

// The hints under the fields. They never block a submit: the checks above decide.

export function digitsHint(path: SchemaPath<string>): void {
  pattern(path, digitsPattern, { message: 'Just use numbers' });
}

export function numberHints(
  path: SchemaPath<string>,
  name: string,
  length: number,
  { asksForIt = true } = {},
): void {
  minLength(path, length, { message: `${name} should be of ${length} digits` });
  if (asksForIt) required(path, { message: `Please input ${name}` });
  atMost(path, length, `Maximum ${length} digits`);
  digitsHint(path);
}

export function nameHints(path: SchemaPath<string>, name: string, allowed = PLAIN_NAME): void {
  required(path, { message: `Please input ${name}` });
  pattern(path, allowed, { message: 'Special Character not allowed' });
}

export function emailHints(path: SchemaPath<string>): void {
  required(path, { message: 'Please input Email ID' });
  pattern(path, EMAIL, { message: 'Incorrect Email ID' });
}
