import { id, type Kind, list, number, optional, record, text } from '../../requests/reader';

export type BomParameters = Record<string, string | number | boolean | string[] | null | undefined>;

/** One entry of a design's bill of materials. */
export interface BomItem {
  serialNumber: string | number;
  name: string;
  shortDescription?: string;
  quantity?: number | string;
  /** Measures that stand for the quantity when they are above 0. */
  linear?: number;
  square?: number;
  rate?: number;
  parameters?: BomParameters;
  children?: BomItem[];
}

/** They are printed as they come, each by its name. */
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
