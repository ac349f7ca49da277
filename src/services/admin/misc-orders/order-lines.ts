import type { MiscOrderLine, MiscOrderProduct, NO_FOLLOW_UP } from '../../records/misc-orders/misc-order';
import { asItCame } from '../../requests/reader';
import type { Held } from '../../values/held';
import { decimalPattern } from '../../values/patterns';

/** Who has caused the need for a new part ("Mistake Head"), and how. These texts are stored. */
export const MISTAKE_HEADS: ReadonlyMap<string, readonly string[]> = new Map([
  ['Designer', ['Short', 'Wrong']],
  ['Manufacturing (Vendors)', ['Quality', 'Short', 'Wrong', 'Internal damage']],
  ['On Ground', ['Supervisor', 'Carpenter', 'Contractor', 'Missing Packets']],
  ['Manufacturing (Plant)', ['Quality', 'Shortage', 'Wrong', 'Internal damage']],
  ['Purchase Quality', ['Local Purchase Hardware & Appliances', 'Local Purchase Accessories', 'Imported']],
  ['SCM', ['Warehouse Short Dispatch', 'Warehouse Wrong Dispatch', 'JO PO Skip']],
  ['Transit', ['Damage', 'Short']],
  ['Order Logging', ['OL Mistake', 'OL Tech']],
  ['IT', ['20-20', 'Mapping', 'IMOS']],
  ['Designing Centre', ['Short', 'Wrong']],
  ['Appliance Installation', ['Installation Quality', 'Installation Damage']],
  ['Product Development', ['Product development']],
  ['Service appliance', ['Quality', 'Short / Wrong']],
  ['Zivav Goodwill', ['Goodwill - Customer Error', 'Complimentary - Sales call', 'Dealer Error']],
  ['Debatable', ['Debatable', 'Evidence not clear']],
]);

interface FieldFacts {
  member: Exclude<keyof MiscOrderProduct, keyof typeof NO_FOLLOW_UP>;
  /** The field's name in messages. */
  name: string;
  kind: 'choice' | 'text' | 'number';
  /** What a correction sends for an empty field. Without this it refuses one, as a new order always does. */
  whenEmpty?: string;
}

const size = (member: FieldFacts['member'], name: string): FieldFacts => ({
  member,
  name,
  kind: 'number',
  whenEmpty: '0.0',
});

/** A line's fields, in the order in which they are checked. */
const FIELDS = {
  mistakeHead: { member: 'MISTAKE_HEAD', name: 'Mistake Head', kind: 'choice' },
  issues: { member: 'ISSUES', name: 'Issue', kind: 'choice' },
  color: { member: 'COLOR', name: 'Color', kind: 'text' },
  qtReq: { member: 'QUANTITY_REQUIREMENT', name: 'Quantity Requirement', kind: 'number' },
  product: { member: 'PRODUCT_NAME', name: 'Product Name', kind: 'text' },
  orderedWidth: size('ORDERED_WIDTH', 'Ordered Width'),
  orderedDepth: size('ORDERED_DEPTH', 'Ordered Depth'),
  orderedHeight: size('ORDERED_HEIGHT', 'Ordered Height'),
  receivedWidth: size('RECEIVED_WIDTH', 'Received Width'),
  receivedDepth: size('RECEIVED_DEPTH', 'Received Depth'),
  receivedHeight: size('RECEIVED_HEIGHT', 'Received Height'),
  actualWidth: size('ACTUAL_WIDTH', 'Actual Width'),
  actualDepth: size('ACTUAL_DEPTH', 'Actual Depth'),
  actualHeight: size('ACTUAL_HEIGHT', 'Actual Height'),
  remarks: { member: 'ADDITIONAL_REMARKS', name: 'Remarks', kind: 'text', whenEmpty: 'NA' },
} satisfies Record<string, FieldFacts>;

export type LineField = keyof typeof FIELDS;

/** The values of a line's fields, as the user has typed them or as they were loaded. */
export type LineValues = Record<LineField, Held>;

const ALL = Object.entries(FIELDS) as [LineField, FieldFacts][];

const valuesFrom = (valueOf: (field: LineField, facts: FieldFacts) => Held) =>
  Object.fromEntries(ALL.map(([field, facts]) => [field, valueOf(field, facts)])) as LineValues;

export const EMPTY_LINE = valuesFrom(() => '');

export function loadedValues(line: MiscOrderLine): LineValues {
  const came = asItCame(line);
  return valuesFrom((_, { member }) => came[member]);
}

/** The values by the service's names for them. */
export const productMembers = (values: LineValues) =>
  Object.fromEntries(ALL.map(([field, { member }]) => [member, values[field]])) as Record<
    FieldFacts['member'],
    Held
  >;

export const filledIn = (values: LineValues) =>
  valuesFrom((field, { whenEmpty = '' }) => (values[field] === '' ? whenEmpty : values[field]));

export const isEdited = (values: LineValues, loaded: LineValues) =>
  // eslint-disable-next-line eqeqeq -- a number that is typed again comes back as a text, and is no change
  ALL.some(([field]) => values[field] != loaded[field]);

const isNumber = (value: Held) => decimalPattern.test(String(value)) && String(value).trim() !== '';

/**
 * The message for the first wrong field of a line. With `loaded` values the line is a correction: then a
 * number that nobody has changed isn't checked.
 */
export function lineProblem(values: LineValues, number: number, loaded?: LineValues): string | undefined {
  for (const [field, { name, kind, whenEmpty }] of ALL) {
    const value = values[field];
    if (value === '') {
      if (loaded && whenEmpty) continue;
      const spelt = loaded ? name.replace('Quantity', 'Quantuty') : name;
      return `No ${spelt} ${kind === 'choice' ? 'selected' : 'specified'} for Product ${number}`;
    }
    const isTyped = !loaded || value !== loaded[field];
    if (kind === 'number' && isTyped && !isNumber(value))
      return `${name} is not a number for Product ${number}`;
  }
  return undefined;
}
