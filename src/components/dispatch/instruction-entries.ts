import { maxLength, pattern, required, schema } from '@angular/forms/signals';
import type { DispatchInstruction } from '@services/records/dispatch/dispatch-instruction';
import { noneLeft } from '@services/values/none-left';
import { numberPattern } from '@services/values/patterns';
import { atMost, digits } from '../ui/form/rules';

export const NO_ENTRIES = {
  dispatchDate: '',
  floorNo: '',
  addLine1: '',
  addLine2: '',
  landMark: '',
  city: '',
  state: '',
  pincode: '',
  alternateNo: '',
  remark: '',
  modeOfDispatch: '',
  liftAvilability: '',
};

type Entries = typeof NO_ENTRIES;

const MISSING: Record<keyof Entries, string | undefined> = {
  dispatchDate: undefined,
  floorNo: 'Please Enter Floor No.',
  addLine1: 'Please Enter Address Line 1.',
  addLine2: 'Please Enter Address Line 2.',
  landMark: 'Please Enter Near By Landmark.',
  city: 'Please Enter City.',
  state: 'Please Enter State.',
  pincode: 'Please Enter Pincode.',
  alternateNo: 'Please Enter Mobile Number.',
  remark: 'Please Enter Remarks.',
  modeOfDispatch: 'Please Select One Option.',
  liftAvilability: 'Please Select One Option.',
};

export const instructionRules = schema<Entries>((path) => {
  for (const [name, message] of Object.entries(MISSING)) required(path[name as keyof Entries], { message });
  pattern(path.floorNo, numberPattern, { message: 'Please Enter Valid Floor No.' });
  atMost(path.floorNo, 2, 'Please Enter Valid Floor No.');
  atMost(path.addLine1, 18, 'Address line 1 should be 18 characters only.');
  atMost(path.addLine2, 35, 'Address line 2 should be 35 characters only.');
  atMost(path.landMark, 35, 'Landamrk should not exceed 35 characters.');
  atMost(path.city, 30, 'City length should be 30 characters only.');
  atMost(path.state, 30, 'State length should be 30 characters only.');
  digits(path.pincode, 6, 'Please Enter Valid Pincode.');
  digits(path.alternateNo, 10, 'Please Enter Valid Mobile Number.');

  // These inputs take one character more than allowed, so that the message about the length can show.
  maxLength(path.landMark, 36);
  maxLength(path.city, 31);
});

export function instructionOf(entries: Entries): DispatchInstruction {
  const { floorNo, addLine1, addLine2, landMark, city, state, pincode, ...further } = entries;
  const { alternateNo, liftAvilability, modeOfDispatch, remark, dispatchDate, ...others } = further;
  noneLeft(others);
  return {
    ADDRESS: [floorNo, addLine1, addLine2, landMark, city, state, pincode].join(';'),
    ALTERNATE_CONTACT_NUMBER: alternateNo,
    LIFT_AVAILABILITY: liftAvilability,
    MODE_OF_DISPATCH: modeOfDispatch,
    REMARKS: remark,
    PLANNED_DISPATCH_DATE: `${dispatchDate} 00:00:00`,
  };
}
