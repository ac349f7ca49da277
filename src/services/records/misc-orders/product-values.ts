import { type MiscOrderProduct, type MistakeHeadEntry, NO_FOLLOW_UP } from './misc-order';

/** The fields of a product card in the order of their checks: each one's key in a record, and its message. */
const FIELDS = {
  mistakeHead: ['MISTAKE_HEAD', 'Please Select Mistake Head For'],
  subCategory: ['ISSUES', 'Please Select Sub-Category For'],
  detailsColour: ['COLOR', 'Please Enter Colour For'],
  detailsQty: ['QUANTITY_REQUIREMENT', 'Please Enter Quantity For'],
  detailsProduct: ['PRODUCT_NAME', 'Please Enter Product Name For'],
  orderedWidth: ['ORDERED_WIDTH', 'Please Enter Ordered Width For'],
  orderedDepth: ['ORDERED_DEPTH', 'Please Enter Ordered Depth For'],
  orderedHeight: ['ORDERED_HEIGHT', 'Please Enter Ordered Height For'],
  receivedWidth: ['RECEIVED_WIDTH', 'Please Enter Received Width For'],
  receivedDepth: ['RECEIVED_DEPTH', 'Please Enter Received Depth For'],
  receivedHeight: ['RECEIVED_HEIGHT', 'Please Enter Received Height For'],
  actualWidth: ['ACTUAL_WIDTH', 'Please Enter Actual Width For'],
  actualDepth: ['ACTUAL_DEPTH', 'Please Enter Actual Depth For'],
  actualHeight: ['ACTUAL_HEIGHT', 'Please Enter Actual Height For'],
  remarks: ['ADDITIONAL_REMARKS', 'Please Enter Remarks for'],
} as const;

export type ProductField = keyof typeof FIELDS;

/** The entries of a product's card. */
export type ProductValues = Record<ProductField, string>;

export const NO_REMARKS = 'N/A';

const NAMES = Object.keys(FIELDS) as ProductField[];
const keyOf = (field: ProductField) => FIELDS[field][0];
const isSize = (field: ProductField) => /(Width|Depth|Height)$/.test(field);
const isNumeric = (field: ProductField) => isSize(field) || field === 'detailsQty';
const isFigure = (text: string) => /^(\d{1,15}(\.\d*)?|\.\d+)$/.test(text.trim());

const valuesBy = (valueOf: (field: ProductField) => string) =>
  Object.fromEntries(NAMES.map((field) => [field, valueOf(field)])) as ProductValues;

const productBy = (valueOf: (field: ProductField) => string | number | undefined) =>
  Object.fromEntries(NAMES.map((field) => [keyOf(field), valueOf(field)])) as unknown as MiscOrderProduct;

/** The entries for a product's card. Without a product, all of them are empty. */
export const valuesOf = (product?: MiscOrderProduct) =>
  valuesBy((field) => String(product?.[keyOf(field)] ?? ''));

/** The message of the first field that fails. In a stored order, sizes and remarks may be left empty. */
export function problemOf(values: ProductValues, position: number, { isStored }: { isStored: boolean }) {
  const failing = NAMES.find((field) => {
    const text = values[field].trim();
    if (!text) return !isStored || !(isSize(field) || field === 'remarks');
    return isNumeric(field) && (!isFigure(text) || (field === 'detailsQty' && !Number(text)));
  });
  return failing && `${FIELDS[failing][1]} Product ${position}`;
}

export const filled = (values: ProductValues) =>
  valuesBy((field) => {
    const text = values[field].trim();
    if (isSize(field) && (!text || text === '0')) return '0.0';
    return field === 'remarks' && !text ? NO_REMARKS : values[field];
  });

/**
 * Whether the user has changed a product. A figure can be written differently, but in a text each blank and
 * capital letter counts.
 */
export function isEdited(values: ProductValues, loaded: MiscOrderProduct): boolean {
  const before = valuesOf(loaded);
  return NAMES.some((field) =>
    isNumeric(field) && isFigure(before[field]) && isFigure(values[field])
      ? Number(before[field]) !== Number(values[field])
      : before[field] !== values[field],
  );
}

export const newProduct = (values: ProductValues): MiscOrderProduct => ({
  ...productBy((field) => {
    if (isNumeric(field)) return Number(values[field]);
    return field === 'mistakeHead' || field === 'subCategory' ? values[field] : values[field].trim();
  }),
  ...NO_FOLLOW_UP,
});

const MISTAKE: ProductField[] = ['mistakeHead', 'subCategory'];

/**
 * Gives the product as an edit sends it. Steps without checks can have invalid entries. Then the loaded value
 * is sent: for a figure that is no number, and for a mistake head without its sub-category.
 */
export const editedProduct = (
  values: ProductValues,
  loaded: MiscOrderProduct,
  sizes: 'numbers' | 'as typed',
) =>
  productBy((field) => {
    const [text, before] = [values[field], loaded[keyOf(field)]];
    if (MISTAKE.includes(field) && !values.subCategory) return before;
    if (!isNumeric(field)) return text;
    const figure = isFigure(text) && text !== String(before) ? text.trim() : before;
    return isSize(field) && sizes === 'as typed' ? figure : Number(figure) || 0;
  });

export const subCategoriesOf = (heads: readonly MistakeHeadEntry[], mistakeHead: string) =>
  heads.find(({ value }) => value.trim() === mistakeHead.trim())?.subCategory ?? [];

/** The guidance for the chosen sub-category. Its line breaks and tabs come as "\n" and "\t". */
export function guidanceFor(heads: readonly MistakeHeadEntry[], { mistakeHead, subCategory }: ProductValues) {
  const chosen = subCategoriesOf(heads, mistakeHead).find(({ value }) => value === subCategory);
  return chosen?.message?.replaceAll('\\n', '\n').replaceAll('\\t', '\t');
}
