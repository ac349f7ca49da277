import { day } from '../../requests/day-reader';
import { optional, record, type RecordOf, text, type ValueOf } from '../../requests/reader';

const instruction = {
  /** Floor, two lines, landmark, city, state and PIN code, joined by ";". */
  ADDRESS: text,
  ALTERNATE_CONTACT_NUMBER: text,
  LIFT_AVAILABILITY: text,
  MODE_OF_DISPATCH: text,
  REMARKS: text,
  /** "YYYY-MM-DD 00:00:00" */
  PLANNED_DISPATCH_DATE: day,
};

/**
 * How and where a kitchen is to be sent. One such instruction is stored in the 30% payment row, and "Dispatch
 * Instruction 1" in a record of its own.
 */
export type DispatchInstruction = RecordOf<typeof instruction>;

export const instructionOne = record({
  ...instruction,
  CLIENT_NAME: optional(text),
  CREATED_BY: text,
  CRM_ID: optional(text),
  DEALER_NAME: optional(text),
  DESIGNER_NAME: text,
  SITE_ID: text,
  SO_NUMBER: optional(text),
  UPDATED_BY: text,
});

export type DispatchInstructionOneRecord = ValueOf<typeof instructionOne>;
