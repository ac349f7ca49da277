import { expect, it } from 'vitest';
import { TestApp } from '../../../testing/test-app';
import { describeFailure } from '../../requests/replies';
import type { CustomerRecord } from './customer';
import { customerFormOf } from './customer-form';
import { Customers } from './customers';

const [FAILED, UNCLEAR] = ['Something went wrong', 'It may have been saved'];
const MOBILE = '9000000001';
const KNOWN: CustomerRecord = {
  MOBILE_NUMBER_PRIMARY: MOBILE,
  CUSTOMER_NAME: 'Asha Rao',
  ADDRESS: 'MG Road',
};

it.each<
  [
    string,
    CustomerRecord | undefined,
    isStored: boolean,
    theirs: object | undefined,
    told: string | undefined,
  ]
>([
  ['a new one', undefined, true, undefined, undefined],
  ['a new one whom a colleague has changed at once', undefined, true, { ADDRESS: 'FC Road' }, UNCLEAR],
  ['a new one who is not stored', undefined, false, undefined, FAILED],
  ['a known one whom a colleague has changed at once', KNOWN, true, { ADDRESS: 'FC Road' }, UNCLEAR],
  ['a known one whose change is not stored', KNOWN, false, undefined, FAILED],
])('after no answer, says what can be told of %s', async (_, known, isStored, theirs, told) => {
  const app = await TestApp.signedIn();
  const { customers } = app.store;
  if (known) customers.set(MOBILE, { ...known });
  app.traffic.interceptNext('create_customerdetails', async (proceed) => {
    if (isStored) await proceed();
    if (theirs) customers.set(MOBILE, { ...customers.get(MOBILE)!, ...theirs });
    return new Response('', { status: 504 });
  });
  const typed = { ...customerFormOf(KNOWN), email: 'asha@example.com' };
  const ofNewLead = { DEALER_CODE: 'DL001', PINCODE: '411045' };
  const creating = app.get(Customers).create(MOBILE, typed, ofNewLead, known);
  const text = await creating.then(() => undefined, describeFailure);
  expect(text).toEqual(told && expect.stringContaining(told));
});
