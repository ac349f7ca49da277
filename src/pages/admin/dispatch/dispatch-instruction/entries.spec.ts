import { firstFailure } from '@services/writes/submitter';
import { expect, it } from 'vitest';
import {
  type Instruction,
  instructionChecks,
  instructionMembers,
  NO_PAYMENT,
  type Payment,
  thirtyPercentChecks,
  thirtyPercentMembers,
} from './entries';

const PAID = { chequeNo: 'UTR1', bankName: 'Canara Bank', date: '2024-03-05', amount: '900' };
const paid = (more: Partial<typeof PAID>): Payment => ({
  paymentType: 'Customer To Zivav',
  paid: { ...PAID, ...more },
  debitamount: 'x',
});
const debit = (debitamount: string): Payment => ({
  ...NO_PAYMENT,
  paymentType: 'Debit From Dealer',
  debitamount,
});

it.each([
  [NO_PAYMENT, 'Type of Payment is mandatory. Select Payment Details Option.'],
  [paid({ chequeNo: '', amount: '' }), 'UTR/Cheque No./Cash is mandatory'],
  [paid({ amount: '' }), 'Please specify Amount'],
  [paid({ amount: '9.5' }), 'Amount cannot accept character value'],
  [paid({ amount: '0' }), undefined],
  [debit(''), 'Please specify Amount Debit from Dealer'],
  [debit('1,000'), 'Amount cannot accept character value'],
  [debit('1000'), undefined],
])('checks only the chosen kind of payment: %j', (payment, message) => {
  expect(firstFailure(thirtyPercentChecks(payment))).toBe(message);
});

it('sends a debit without reference, bank and date', () => {
  expect(thirtyPercentMembers({ ...debit('1000'), paid: PAID })).toEqual({
    PAYMENT_VALUE: '30%',
    TYPE_OF_PAYMENT: 'Debit From Dealer',
    LABEL_FROM: 'Dealer',
    LABEL_TO: 'Zivav',
    AMOUNT: '1000',
  });
});

const TYPED: Instruction = {
  floorNumber: '00',
  newaddressLine1: 'Flat 2',
  newaddressLine2: '',
  landmark: 'Temple',
  city: 'Pune',
  state: 'MH',
  pincode: '411001',
  modeOfDispatch: 'Courier',
  liftAvailability: 'No',
  altmobile: '9822045671',
  remarks: 'Call first',
};

it.each<[Partial<Instruction>, string | undefined]>([
  [{}, undefined],
  [{ floorNumber: '', city: '' }, 'Please specify the floor number'],
  [{ city: '', state: '' }, 'Please specify City'],
  [{ pincode: '41100' }, 'Please specify proper 6 digit pincode!'],
  [{ pincode: '41100a' }, 'Pincode cannot accept character value'],
  [{ liftAvailability: '', altmobile: '' }, 'Select Lift Availability'],
  [{ altmobile: '982204567' }, 'Please specify proper 10 digit Mobile Number!'],
  [{ altmobile: '+982204567' }, 'Mobile Number cannot accept character value'],
  [{ remarks: '' }, 'Specify Remarks'],
])('names the first fault of an instruction: %j', (changes, message) => {
  expect(firstFailure(instructionChecks({ ...TYPED, ...changes }, '05-Mar-2024'))).toBe(message);
});

it.each([
  ['', '0;Flat 2;Temple;Pune;MH;411001'],
  ['MG Road', '0;Flat 2;MG Road;Temple;Pune;MH;411001'],
])('joins the address with the second line "%s"', (newaddressLine2, address) => {
  expect(instructionMembers({ ...TYPED, newaddressLine2 }).ADDRESS).toBe(address);
});
