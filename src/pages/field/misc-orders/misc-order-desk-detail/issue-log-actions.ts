import {
  dropping,
  freezing,
  referringBack,
  savingSubmitted,
  submitting,
  type Writer,
} from '@services/records/misc-orders/edit-lines';
import type { MiscDeskRow } from '@services/records/misc-orders/misc-desk-row';

export const DETAILS_UPDATED = 'Product Details updated';

interface Offer {
  label: string;
  offeredIn: (state: string) => boolean;
}

/** An action that checks the product cards, and asks a question before it is sent. */
export interface CheckedAction extends Offer {
  writer: (row: MiscDeskRow, userId: string) => Writer;
  /** By default, the question says whether the cards were changed. */
  question?: string;
  LAST_ACTION_PERFORMED?: string;
  success: (row: MiscDeskRow) => string;
}

/** An action that asks for a reason, and sends the product cards without a check. */
export interface ReasonedAction extends Offer {
  writer: (row: MiscDeskRow, reason: string) => Writer;
  dialog: { title: string; message?: string };
  LAST_ACTION_PERFORMED: string;
}

const isFresh = (state: string) => state === 'ILF_CREATED' || state === 'ILF_REVERTED';
const after = (what: string) => (row: MiscDeskRow) =>
  `Issue Log Form for this Misc. Order ${what} in ${row.DAYS_GONE || 0} days`;

/** In the order of the buttons, from left to right. */
export const ACTIONS: (CheckedAction | ReasonedAction)[] = [
  {
    label: 'Refer back to supervisior',
    offeredIn: (state) => state !== 'SO_NUMBER_GENERATED',
    writer: referringBack,
    dialog: {
      title: 'Refer Back Reason !',
      message:
        'Are you sure you want to refer back this order to Supervisor? Once done this order will be transferred back to Supervisor and disappear from your screen.',
    },
    LAST_ACTION_PERFORMED: 'Misc Order Reffered Back',
  },
  {
    label: 'Save',
    offeredIn: (state) => state === 'SO_NUMBER_GENERATED',
    writer: savingSubmitted,
    question: 'Are you sure to update product details',
    success: () => DETAILS_UPDATED,
  },
  {
    label: 'Submit order',
    offeredIn: (state) => state === 'ILF_FREEZED',
    writer: submitting,
    LAST_ACTION_PERFORMED: 'SO Number Generated',
    success: after('was closed'),
  },
  {
    label: 'Freeze order',
    offeredIn: isFresh,
    writer: freezing,
    LAST_ACTION_PERFORMED: 'ILF Freezed',
    success: after('has freezed'),
  },
  {
    label: 'Drop order',
    offeredIn: (state) => isFresh(state) || state === 'ILF_FREEZED',
    writer: dropping,
    dialog: { title: 'Drop Reason !' },
    LAST_ACTION_PERFORMED: 'Misc Order Dropped',
  },
];
