import { backEndMoment } from '../../values/dates';
import type { MiscDeskRow } from './misc-desk-row';
import { BLANK_EDIT, type MiscOrderEditLine, type MiscOrderLine, NO_FOLLOW_UP } from './misc-order';
import { editedProduct, isEdited, NO_REMARKS, type ProductValues } from './product-values';

/** A stored line of an order, and the present entries of its card on the screen. */
export interface EditedLine {
  loaded: MiscOrderLine;
  values: ProductValues;
}

/** What a step writes into every line of an order. Each step has its own, such as `resubmitting`. */
export interface Writer {
  order: Pick<MiscOrderEditLine, 'SITE_ID' | 'MISC_ORDER_ID'>;
  state: MiscOrderEditLine['CURRENT_STATUS'];
  sizes: 'numbers' | 'as typed';
  fields: (line: EditedLine, now: string) => Partial<MiscOrderEditLine>;
  /**
   * The members that every line but the first keeps as they are stored, since the desk's row only has those
   * of the first line.
   */
  keeps?: BlankField[];
}

export function editLines(
  lines: readonly EditedLine[],
  { order, state, sizes, fields, keeps = [] }: Writer,
  author: Pick<MiscOrderEditLine, 'UPDATED_BY' | 'IS_THROUGH_QUERY'>,
): MiscOrderEditLine[] {
  const now = backEndMoment(new Date());
  return lines.map((line, index) => ({
    ID: line.loaded.ID,
    SITE_ID: order.SITE_ID,
    MISC_ORDER_ID: order.MISC_ORDER_ID,
    ...editedProduct(line.values, line.loaded, sizes),
    ...BLANK_EDIT,
    CURRENT_STATUS: state,
    CURRENT_STATUS_DATE: now,
    ...author,
    ...fields(line, now),
    ...(index && repeated(line.loaded, keeps)),
  }));
}

export function submitQuestion(lines: readonly EditedLine[]): string {
  const changes = lines.some(({ values, loaded }) => isEdited(values, loaded)) ? 'changes' : 'no changes';
  return `You have made ${changes} to the form. Are you sure you want to submit? No further changes will be possible`;
}

const editMark = ({ values, loaded }: EditedLine, editor: string) =>
  isEdited(values, loaded) ? { FORM_EDITED: 'Yes', FORM_EDITED_USER: editor } : { FORM_EDITED: 'No' };

const asNumbers = ({ SITE_ID, MISC_ORDER_ID }: Writer['order']) => ({
  SITE_ID: Number(SITE_ID),
  MISC_ORDER_ID: Number(MISC_ORDER_ID),
});

/** For an order that the desk has referred back, and that the supervisor now sends to the desk again. */
export const resubmitting = (order: Writer['order'], userId: string): Writer => ({
  order: asNumbers(order),
  state: 'ILF_REVERTED',
  sizes: 'numbers',
  fields: (line) => editMark(line, userId),
});

function logging(row: MiscDeskRow, userId: string, state: Writer['state'], own?: Writer['fields']): Writer {
  return {
    order: asNumbers(row),
    state,
    sizes: 'numbers',
    fields: (line, now) => ({
      ...editMark(line, row.UPDATED_BY || userId),
      ILF_CLOSE_USER: userId,
      ...own?.(line, now),
    }),
  };
}

type BlankField = keyof typeof BLANK_EDIT;

const CLOSING: BlankField[] = ['ILF_CLOSE_DATE', 'SO_NUMBER_GEN_DATE', 'SO_NUMBER_GEN_USER'];
const FOLLOW_UP = Object.keys(NO_FOLLOW_UP) as BlankField[];
const NUMBERS_AND_STORE: BlankField[] = ['SO_NUMBER', 'PO_NUMBER', 'FK_DISPATCH_DATE', 'STORE_NAME'];

const repeated = (row: Partial<Record<BlankField, string>>, fields: BlankField[]) =>
  Object.fromEntries(fields.map((field) => [field, row[field] || '']));

export const freezing = (row: MiscDeskRow, userId: string) => logging(row, userId, 'ILF_FREEZED');

export const submitting = (row: MiscDeskRow, userId: string) =>
  logging(row, userId, 'SO_NUMBER_GENERATED', (_, now) => ({
    ILF_CLOSE_DATE: now,
    SO_NUMBER_GEN_DATE: now,
    SO_NUMBER_GEN_USER: userId,
  }));

export const savingSubmitted = (row: MiscDeskRow, userId: string) =>
  logging(row, userId, 'SO_NUMBER_GENERATED', () => repeated(row, CLOSING));

/** For steps whose remarks the service also keeps in `REFER_BACK_REASON`. */
function noting(row: MiscDeskRow, state: Writer['state'], own: Partial<MiscOrderEditLine>): Writer {
  return {
    order: row,
    state,
    sizes: 'as typed',
    fields: ({ values: { remarks }, loaded }) => ({
      ADDITIONAL_REMARKS: remarks === NO_REMARKS ? loaded.ADDITIONAL_REMARKS || undefined : remarks,
      REFER_BACK_REASON: remarks,
      ...own,
    }),
  };
}

export const savingDetails = (row: MiscDeskRow): Writer => ({
  ...noting(
    row,
    row.CURRENT_STATUS ?? '',
    repeated(row, [...CLOSING, 'ILF_CLOSE_USER', ...FOLLOW_UP, ...NUMBERS_AND_STORE]),
  ),
  keeps: FOLLOW_UP,
});

export const referringBack = (row: MiscDeskRow, REFER_BACK_REASON: string) =>
  noting(row, 'ILF_REFFERED_BACK', { REFER_BACK_REASON });

export const dropping = (row: MiscDeskRow, DROP_REASON: string) => noting(row, 'DROPPED', { DROP_REASON });
