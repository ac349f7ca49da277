/** How and where a kitchen is to be sent. The 30% payment row and the record of "Dispatch Instruction 1" both carry it. */
export interface DispatchInstruction {
  /** Floor, two lines, landmark, city, state and PIN code, joined by ";". */
  ADDRESS: string;
  ALTERNATE_CONTACT_NUMBER: string;
  LIFT_AVAILABILITY: string;
  MODE_OF_DISPATCH: string;
  REMARKS: string;
  /** "YYYY-MM-DD 00:00:00" */
  PLANNED_DISPATCH_DATE: string;
}

export interface DispatchInstructionOneRecord extends DispatchInstruction {
  CLIENT_NAME?: string;
  CREATED_BY: string;
  CRM_ID?: string;
  DEALER_NAME?: string;
  DESIGNER_NAME: string;
  SITE_ID: string;
  SO_NUMBER?: string;
  UPDATED_BY: string;
}
