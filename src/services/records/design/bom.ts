import { id, type Kind, list, number, optional, record, text } from '../../requests/reader';

export type BomParameters = Record<string, string | number | boolean | string[] | null | undefined>;

/** One entry of a design's bill of materials. */
export interface BomItem {
  serialNumber: string | number;
  name: string;
  shortDescription?: string;
  quantity?: number | string;
  /** This and `square` are measures. One that is above 0 is shown in place of the quantity. */
  linear?: number;
  square?: number;
  rate?: number;
  parameters?: BomParameters;
  children?: BomItem[];
}

/** The parameters are printed as they come, each with its name, so the reader doesn't check them. */
const parameters: Kind<BomParameters> = {
  read: (value) => (typeof value === 'object' && value ? (value as BomParameters) : undefined),
};

export const bomItem: Kind<BomItem> = record({
  serialNumber: id,
  name: text,
  shortDescription: optional(text),
  quantity: optional(id),
  linear: optional(number),
  square: optional(number),
  rate: optional(number),
  parameters: optional(parameters),
  children: optional(list({ read: (value): BomItem | undefined => bomItem.read(value) })),
});
