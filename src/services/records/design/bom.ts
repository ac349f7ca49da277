export type BomParameters = Record<string, string | number | boolean | string[] | null | undefined>;

/** One entry of a design's bill of materials. */
export interface BomItem {
  serialNumber: string | number;
  name: string;
  shortDescription?: string;
  quantity?: number | string | null;
  /** Measures that stand for the quantity when they are above 0. */
  linear?: number | null;
  square?: number | null;
  rate?: number | null;
  parameters?: BomParameters | null;
  children?: BomItem[] | null;
}
