import { each, type Kind, number, optional, record, text, type ValueOf } from '../../requests/reader';
import { leadFields } from '../leads/lead-reader';
import { BLANK_EDIT, type MiscOrderState } from './misc-order';

export const miscDeskRow = record({
  ...leadFields,
  ...each(optional(text), ...(Object.keys(BLANK_EDIT) as (keyof typeof BLANK_EDIT)[])),
  MISC_ORDER_ID: number,
  CURRENT_STATUS: optional(text as Kind<MiscOrderState>),
  /** When the order was raised. */
  CREATED_AT: optional(text),
  DAYS_GONE: optional(number),
  KITCHEN_INSTN_START_DATE: optional(text),
  /** Resubmissions that the desk has not read yet. */
  REVERTED_QUERIES: optional(number),
  ATTEMPTED_BY: optional(text),
  FREEZED_BY_USER_NAME: optional(text),
  UPDATED_BY: optional(text),
  SUPERVISOR_ID: optional(text),
  SUPERVISOR_NAME: optional(text),
  SUPERVISOR_MOBILE: optional(text),
  DESIGNER_ID: optional(text),
  DESIGNER_NAME: optional(text),
  DESIGNER_MOBILE: optional(text),
  /** The dealer that the order's notifications go to. Empty for an order that is delivered to the client. */
  DEALER_CODE: optional(text),
  PRODUCT_NAME: optional(text),
  ADDITIONAL_REMARKS: optional(text),
});

/** An order on the misc-order desk, with the values of its first line and of its lead. */
export type MiscDeskRow = ValueOf<typeof miscDeskRow>;
